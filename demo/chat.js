/* Plays the support chat's loader script. `$crisp.commands` keeps what the app pushed, `$crisp.receive()` brings
   a message from the support team. */
;(() => {
  // Callbacks by event name, in the order in which `on` commands brought them; `tell` runs them.
  const handlers = {}
  // Goes up with each `receive`, even while the chat is open, and back to 0 only with `chat:open`.
  let unread = 0

  const element = (tag, className, parent) => {
    const made = document.createElement(tag)
    made.className = className
    parent.append(made)
    return made
  }
  // The app replaces inline styles of these parts, as it does with the real widget's.
  element('style', '', document.head).textContent = `
    .crisp-client { --paper: #fff; --ink: #252a30; --bubble: #f0f2f5; --brand: #1f7d6b; font: 15px/1.4 var(--ion-font-family) }
    @media (prefers-color-scheme: dark) { .crisp-client { --paper: #303032; --ink: #fff; --bubble: #444447 } }
    .crisp-client button { display: grid; place-items: center; padding: 0; border: 0; color: #fff; cursor: pointer }
    .crisp-client svg { width: 24px; fill: none; stroke: currentColor; stroke-width: 2; stroke-linecap: round; stroke-linejoin: round }
    .cc-nsge, .cc-1hqb { position: fixed; right: 14px; z-index: 100000; box-shadow: 0 4px 20px #0004 }
    .cc-nsge { bottom: 14px; width: 48px; height: 48px; border-radius: 50%; background: var(--brand) }
    .cc-1hqb { bottom: 74px; width: min(340px, 100vw - 28px); height: min(400px, 100vh - 88px); overflow: hidden;
      border-radius: 16px; background: var(--paper); color: var(--ink) }
    .cc-1hqb header { display: flex; align-items: center; justify-content: space-between; height: 56px;
      padding: 0 6px 0 16px; background: var(--brand); color: #fff; font-weight: 600 }
    .cc-1hqb button { width: 44px; height: 44px; background: none }
    .cc-gye0 { overflow: auto; max-height: calc(100% - 56px); padding: 16px }
    .cc-gye0 p { width: fit-content; max-width: 85%; margin: 0 0 8px; padding: 10px 14px; border-radius: 4px 16px 16px;
      background: var(--bubble) }`
  // The drawing is hidden from assistive technology, so `name` is what a screen reader says for
  // the button.
  const iconButton = (className, parent, name, path) => {
    const made = element('button', className, parent)
    made.setAttribute('aria-label', name)
    made.innerHTML = `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${path}"/></svg>`
    return made
  }
  const root = element('div', 'crisp-client', document.body)
  const bubble = 'M6 4h12a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3h-6l-5 4v-4H6a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3Z'
  const button = iconButton('cc-nsge', root, 'Support chat', bubble)
  const container = element('div', 'cc-1hqb', root)
  container.hidden = true
  const header = element('header', '', container)
  // Has to come before the close button is appended: setting `textContent` removes whatever
  // children the header has.
  header.textContent = 'Quorvella support'
  const close = iconButton('', header, 'Close the chat', 'M6 6l12 12M18 6 6 18')
  const messages = element('div', 'cc-gye0', container)
  element('p', '', messages).textContent = 'Hello! The support team would answer here.'

  // An event nobody listens to has no list, and then nothing runs.
  const tell = name => (handlers[name] ?? []).forEach(handler => handler())
  const actions = {
    'chat:show': () => (root.hidden = false),
    'chat:hide': () => (root.hidden = true),
    'chat:open': () => {
      unread = 0
      container.hidden = false
    },
    'chat:close': () => {
      // Closing a closed chat does nothing, so handlers of `chat:closed` run once for each real
      // closing.
      if (container.hidden) return
      container.hidden = true
      tell('chat:closed')
    },
  }

  // Before this script runs, `$crisp` may be a plain array of commands. It is kept here, as the
  // next statement replaces it, and replayed once everything is in place.
  const waiting = window.$crisp ?? []
  window.$crisp = {
    commands: [],
    push(command) {
      // Keeps a copy that later changes to the command can't reach. JSON has no functions, so
      // `['on', 'chat:closed', handler]` is kept as `['on', 'chat:closed', null]`; the handler
      // itself is taken from the command below.
      this.commands.push(JSON.parse(JSON.stringify(command)))
      const [verb, name, handler] = command
      if (verb === 'do') actions[name]?.()
      if (verb === 'on') (handlers[name] ??= []).push(handler)
    },
    get: name => (name === 'chat:unread:count' ? unread : undefined),
    is: state => state === 'chat:opened' && !container.hidden,
    receive(text = 'How can we help?') {
      unread++
      element('p', '', messages).textContent = text
      tell('message:received')
    },
  }
  // Runs before the ready trigger, so commands pushed early have taken effect when the app hears
  // that the chat is ready.
  waiting.forEach(command => window.$crisp.push(command))
  button.onclick = actions['chat:open']
  close.onclick = actions['chat:close']
  window.CRISP_READY_TRIGGER?.()
})()

/* Plays the support chat's loader script. `$crisp.commands` keeps what the app pushed, `$crisp.receive()` brings
   a message from the support team. */
;(() => {
  const handlers = {}
  let unread = 0

  const element = (tag, className, parent) => {
    const made = document.createElement(tag)
    made.className = className
    parent.append(made)
    return made
  }
  // The app replaces inline styles of these parts, as it does with the real widget's.
  element('style', '', document.head).textContent = `
    .cc-nsge, .cc-1hqb { position: fixed; right: 14px; z-index: 100000; background: #1972f5; color: #fff; border: 0 }
    .cc-nsge { bottom: 14px; width: 54px; height: 54px; border-radius: 50% }
    .cc-1hqb { bottom: 80px; width: 300px; height: 360px; border-radius: 12px; padding: 12px }
    .cc-1hqb button { float: right; min-width: 44px; min-height: 44px }
    .cc-gye0 { overflow: auto; max-height: 300px }`
  const root = element('div', 'crisp-client', document.body)
  const button = element('button', 'cc-nsge', root)
  button.setAttribute('aria-label', 'Support chat')
  button.textContent = '💬'
  const container = element('div', 'cc-1hqb', root)
  container.hidden = true
  const close = element('button', '', container)
  close.setAttribute('aria-label', 'Close the chat')
  close.textContent = '✕'
  const messages = element('div', 'cc-gye0', container)
  messages.textContent = 'Hello! The support team would answer here.'

  const tell = name => (handlers[name] ?? []).forEach(handler => handler())
  const actions = {
    'chat:show': () => (root.hidden = false),
    'chat:hide': () => (root.hidden = true),
    'chat:open': () => {
      unread = 0
      container.hidden = false
    },
    'chat:close': () => {
      if (container.hidden) return
      container.hidden = true
      tell('chat:closed')
    },
  }

  const waiting = window.$crisp ?? []
  window.$crisp = {
    commands: [],
    push(command) {
      this.commands.push(JSON.parse(JSON.stringify(command)))
      const [verb, name, handler] = command
      if (verb === 'do') actions[name]?.()
      if (verb === 'on') (handlers[name] ??= []).push(handler)
    },
    get: name => (name === 'chat:unread:count' ? unread : undefined),
    receive(text = 'How can we help?') {
      unread++
      element('p', '', messages).textContent = text
      tell('message:received')
    },
  }
  waiting.forEach(command => window.$crisp.push(command))
  button.onclick = actions['chat:open']
  close.onclick = actions['chat:close']
  window.CRISP_READY_TRIGGER?.()
})()

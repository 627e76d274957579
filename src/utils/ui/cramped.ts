/** The width that the screen has beyond 18rem: none where large text meets a narrow screen. */
const spare = document.createElement('div')
spare.style.cssText = 'position: absolute; visibility: hidden; width: max(0px, 100vw - 18rem); height: 1px'
document.body.append(spare)

// A media query doesn't follow iOS' text size. A container query would, but within a size container WebKit lays each
// change out twice, first without its new elements, and whoever is near the end of a page loses their place.
new ResizeObserver(() => {
  document.documentElement.classList.toggle('cramped', !spare.clientWidth)
}).observe(spare)

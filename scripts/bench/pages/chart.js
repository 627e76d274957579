// Chart.js alone with series over time, as its manual would have them, but drawn once, without an animation.
import 'chartjs-adapter-date-fns'
import Chart from 'chart.js/auto'

window.draw = series =>
  new Chart(document.querySelector('canvas'), {
    type: 'line',
    data: { datasets: series.map(({ type, data }) => ({ type, data, yAxisID: type, pointRadius: 0 })) },
    options: {
      animation: false,
      maintainAspectRatio: false,
      plugins: { legend: false, tooltip: false },
      scales: {
        x: { type: 'time', time: { unit: 'day' }, ticks: { maxRotation: 0 } },
        line: { axis: 'y' },
        bar: { axis: 'y', display: false },
      },
    },
  })

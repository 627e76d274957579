import UIKit
import UniformTypeIdentifiers

/// Stands in the share sheet. It leaves what is shared where the app's share plug-in looks for it, and opens the app.
class ShareViewController: UIViewController {
    /// Also in capacitor.config.json and both entitlements.
    private let appGroup = "group.com.quorvella.app"
    /// The plug-in's name for a share that waits.
    private let shareKey = "share-target-data"
    /// A post in the editor still reads its files, so they outlive the next share.
    private let keptFor: TimeInterval = 24 * 60 * 60

    private var hasBegun = false

    override func viewDidLoad() {
        super.viewDidLoad()
        view.backgroundColor = .systemBackground
        let spinner = UIActivityIndicatorView(style: .large)
        spinner.frame = view.bounds
        spinner.autoresizingMask = [.flexibleWidth, .flexibleHeight]
        spinner.startAnimating()
        view.addSubview(spinner)
    }

    override func viewDidAppear(_ animated: Bool) {
        super.viewDidAppear(animated)
        guard !hasBegun else { return }
        hasBegun = true
        Task {
            let share = await readShare()
            UserDefaults(suiteName: appGroup)?.set(share, forKey: shareKey)
            openApp()
            extensionContext?.completeRequest(returningItems: nil)
        }
    }

    private func readShare() async -> [String: Any] {
        removeOldCopies()
        let items = extensionContext?.inputItems.compactMap { $0 as? NSExtensionItem } ?? []
        var texts: [String] = []
        var files: [[String: String]] = []
        for provider in items.flatMap({ $0.attachments ?? [] }) {
            if let kind = [UTType.movie, .image].first(where: { provider.hasItemConformingToTypeIdentifier($0.identifier) }) {
                let copy = try? await keepCopy(of: provider, as: kind)
                // Without an address the app tells the user that the file couldn't be read.
                files.append([
                    "uri": copy?.absoluteString ?? "",
                    "name": copy?.lastPathComponent ?? "",
                    "mimeType": kind == .movie ? "video/*" : "image/*"
                ])
            } else if let text = await readText(of: provider), !texts.contains(text) {
                texts.append(text)
            }
        }
        let title = items.first?.attributedContentText?.string ?? ""
        return ["title": title, "texts": texts, "files": files]
    }

    private func readText(of provider: NSItemProvider) async -> String? {
        for kind in [UTType.url, .plainText] where provider.hasItemConformingToTypeIdentifier(kind.identifier) {
            let item = try? await provider.loadItem(forTypeIdentifier: kind.identifier)
            if let address = item as? URL, !address.isFileURL { return address.absoluteString }
            if let text = item as? String { return text }
        }
        return nil
    }

    /// An extension has little memory, so a file is copied and never read. Its name is ours, not the other app's.
    private func keepCopy(of provider: NSItemProvider, as kind: UTType) async throws -> URL? {
        guard let folder = folder else { return nil }
        try FileManager.default.createDirectory(at: folder, withIntermediateDirectories: true)
        let base = folder.appendingPathComponent(UUID().uuidString)
        let item = try await provider.loadItem(forTypeIdentifier: kind.identifier)

        // A screenshot that was never saved comes as a picture, not as a file.
        if let data = (item as? UIImage)?.jpegData(compressionQuality: 0.9) {
            let copy = base.appendingPathExtension("jpg")
            try data.write(to: copy)
            return copy
        }
        let source = item as? URL
        let types = [source.flatMap { UTType(filenameExtension: $0.pathExtension) }] + provider.registeredTypeIdentifiers.map { UTType($0) }
        let format = types.compactMap { $0 }.filter { $0.conforms(to: kind) }.compactMap { $0.preferredFilenameExtension }.first
        let copy = base.appendingPathExtension(format ?? (kind == .movie ? "mp4" : "jpg"))
        if let source = source {
            try FileManager.default.copyItem(at: source, to: copy)
        } else if let data = item as? Data {
            try data.write(to: copy)
        } else {
            return nil
        }
        return copy
    }

    private var folder: URL? {
        FileManager.default.containerURL(forSecurityApplicationGroupIdentifier: appGroup)?
            .appendingPathComponent("Library/Caches/Shared", isDirectory: true)
    }

    private func removeOldCopies() {
        guard let folder = folder else { return }
        let copies = (try? FileManager.default.contentsOfDirectory(at: folder, includingPropertiesForKeys: nil)) ?? []
        for copy in copies {
            // A copy keeps the dates of its original, all but this one.
            let added = (try? copy.resourceValues(forKeys: [.addedToDirectoryDateKey]))?.addedToDirectoryDate
            if let added = added, -added.timeIntervalSinceNow > keptFor {
                try? FileManager.default.removeItem(at: copy)
            }
        }
    }

    /// An extension has no call for this. Where it fails, the app finds the share when the user opens it.
    private func openApp() {
        let responders = sequence(first: self as UIResponder) { $0.next }
        guard let application = responders.first(where: { $0 is UIApplication }) as? UIApplication,
              let address = URL(string: "quorvella://share") else { return }
        application.open(address, options: [:], completionHandler: nil)
    }
}

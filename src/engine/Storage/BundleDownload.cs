using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;

namespace Toybox;

/// <summary>
/// Download of the missing files of a bundle. Files have temporary names until their hashes have been verified, so that incomplete files
/// are never used.
/// </summary>
public sealed class BundleDownload : IAsyncOperation
{
    const int MaxAttempts = 4;

    // Only one bundle is downloaded at a time, since bundles may share files.
    static readonly SemaphoreSlim downloadLock = new(1);

    readonly CancellationTokenSource cancel = new();
    readonly long size;
    long downloadedBytes;
    volatile bool isDone;

    internal BundleDownload(Bundle? bundle, string label)
    {
        if (bundle is null) Error = new KeyNotFoundException($"There is no bundle with the label \"{label}\".");
        var missing = bundle?.Files.Where(file => !file.Exists).DistinctBy(file => file.LocalPath).ToArray() ?? [];
        size = missing.Sum(file => file.Size);
        isDone = missing.Length == 0;
        if (!isDone) _ = Task.Run(() => Download(bundle!.Source, missing));
    }

    /// <summary>Whether the download has finished or failed.</summary>
    public bool IsDone => isDone;

    public bool HasSucceeded => isDone && Error is null;

    public Exception? Error { get; private set; }

    /// <summary>The downloaded fraction of the missing files, from 0 to 1.</summary>
    public float Progress => size == 0 ? 1 : (float)((double)Interlocked.Read(ref downloadedBytes) / size);

    /// <summary>Cancels the download. Received data is kept, so that the next download can resume.</summary>
    public void Cancel() => cancel.Cancel();

    /// <summary>Maximum time without new data before an attempt is aborted, in seconds.</summary>
    internal static float TimeoutSeconds { get; set; } = 30;

    async Task Download(string source, BundleFile[] missing)
    {
        try
        {
            await downloadLock.WaitAsync(cancel.Token);
            try
            {
                Directory.CreateDirectory(Bundles.Folder);
                foreach (var file in missing) await Download(source, file);
            }
            finally { downloadLock.Release(); }
        }
        catch (Exception error) { Error = error; }
        Assets.Refresh();
        isDone = true;
    }

    async Task Download(string source, BundleFile file)
    {
        string part = file.LocalPath + ".part";
        var uri = new Uri($"{source.TrimEnd('/')}/{string.Join('/', file.Name.Split('/').Select(Uri.EscapeDataString))}");
        long before = Interlocked.Read(ref downloadedBytes);
        long longest = LengthOf(part);
        for (int attempt = 1; !file.Exists; attempt++)
        {
            long had = LengthOf(part);
            try
            {
                if (had < file.Size || file.Size == 0) await Receive(uri, file, part, before);
                await Verify(file, part);
                File.Move(part, file.LocalPath, overwrite: true);
            }
            catch (Exception error) when (!cancel.IsCancellationRequested && CanRetry(error, had))
            {
                // Attempts that have received new data do not count as failed.
                if (LengthOf(part) > longest)
                {
                    longest = LengthOf(part);
                    attempt = 0;
                }
                if (attempt >= MaxAttempts) throw new IOException($"{uri} cannot be fetched: {error.Message}", error);
                await Task.Delay(200 * attempt, cancel.Token);
            }
        }
        Interlocked.Exchange(ref downloadedBytes, before + file.Size);
    }

    // Whether another attempt can succeed. Incorrect data is only downloaded again if some of it came from an earlier attempt, since the
    // server would otherwise send the same data.
    static bool CanRetry(Exception error, long had) => error switch
    {
        HttpRequestException refusal => refusal.StatusCode is null or >= HttpStatusCode.InternalServerError,
        InvalidDataException => had > 0,
        _ => error is IOException or OperationCanceledException,
    };

    async Task Receive(Uri uri, BundleFile file, string part, long before)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        patience.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        long had = LengthOf(part);
        using var request = new HttpRequestMessage(HttpMethod.Get, uri);
        if (had > 0) request.Headers.Range = new RangeHeaderValue(had, null);
        using var answer = await Web.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, patience.Token);
        answer.EnsureSuccessStatusCode();

        // A server that does not support range requests sends the whole file again.
        bool goesOn = answer.StatusCode == HttpStatusCode.PartialContent && answer.Content.Headers.ContentRange?.From == had;
        await using var into = new FileStream(part, FileMode.OpenOrCreate);
        into.SetLength(goesOn ? had : 0);
        into.Seek(0, SeekOrigin.End);
        await using var from = await answer.Content.ReadAsStreamAsync(patience.Token);
        var bytes = new byte[64 * 1024];
        while (await from.ReadAsync(bytes, patience.Token) is var count and > 0)
        {
            if (into.Position + count > file.Size)
            {
                into.SetLength(0);
                throw new InvalidDataException($"{uri} is longer than {file.Size} bytes.");
            }
            await into.WriteAsync(bytes.AsMemory(0, count), patience.Token);
            Interlocked.Exchange(ref downloadedBytes, before + into.Position);
            patience.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        }
        if (into.Position < file.Size) throw new IOException($"It broke off after {into.Position} of {file.Size} bytes.");
    }

    async Task Verify(BundleFile file, string part)
    {
        byte[] hash;
        await using (var stream = File.OpenRead(part)) hash = await SHA256.HashDataAsync(stream, cancel.Token);
        if (Convert.ToHexString(hash).Equals(file.Hash, StringComparison.OrdinalIgnoreCase)) return;
        File.Delete(part);
        throw new InvalidDataException($"{file.Name} is not what it should be: its hash differs.");
    }

    static long LengthOf(string path) => new FileInfo(path) is { Exists: true } file ? file.Length : 0;
}

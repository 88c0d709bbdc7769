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
    /// <summary>Counts the failed attempts to download a file. Every attempt that has received new data resets the count.</summary>
    sealed class RetryBudget(long longestPartialLength)
    {
        const int MaxAttempts = 4;
        const int RetryDelayMilliseconds = 200;

        int failuresWithoutProgress;

        public bool IsExhausted => failuresWithoutProgress >= MaxAttempts;

        public int DelayMilliseconds => RetryDelayMilliseconds * failuresWithoutProgress;

        public void RecordFailure(long partialLength)
        {
            failuresWithoutProgress++;
            if (partialLength <= longestPartialLength) return;
            longestPartialLength = partialLength;
            failuresWithoutProgress = 0;
        }
    }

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
        string partialPath = file.LocalPath + ".part";
        var uri = new Uri($"{source.TrimEnd('/')}/{string.Join('/', file.Name.Split('/').Select(Uri.EscapeDataString))}");
        long previousBytes = Interlocked.Read(ref downloadedBytes);
        var retries = new RetryBudget(LengthOf(partialPath));
        while (!file.Exists)
        {
            long initialLength = LengthOf(partialPath);
            try
            {
                if (initialLength < file.Size || file.Size == 0) await Receive(uri, file, partialPath, previousBytes);
                await Verify(file, partialPath);
                File.Move(partialPath, file.LocalPath, overwrite: true);
            }
            catch (Exception error) when (!cancel.IsCancellationRequested && CanRetry(error, initialLength))
            {
                retries.RecordFailure(LengthOf(partialPath));
                if (retries.IsExhausted) throw new IOException($"{uri} cannot be fetched: {error.Message}", error);
                await Task.Delay(retries.DelayMilliseconds, cancel.Token);
            }
        }
        Interlocked.Exchange(ref downloadedBytes, previousBytes + file.Size);
    }

    // Whether another attempt can succeed. Incorrect data is only downloaded again if some of it came from an earlier attempt, since the
    // server would otherwise send the same data.
    static bool CanRetry(Exception error, long initialLength) => error switch
    {
        HttpRequestException requestError => requestError.StatusCode is null or >= HttpStatusCode.InternalServerError,
        InvalidDataException => initialLength > 0,
        _ => error is IOException or OperationCanceledException,
    };

    async Task Receive(Uri uri, BundleFile file, string partialPath, long previousBytes)
    {
        using var timeout = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        timeout.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        long receivedLength = LengthOf(partialPath);
        using var request = new HttpRequestMessage(HttpMethod.Get, uri);
        if (receivedLength > 0) request.Headers.Range = new RangeHeaderValue(receivedLength, null);
        using var response = await Web.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, timeout.Token);
        response.EnsureSuccessStatusCode();

        // A server that does not support range requests sends the whole file again.
        long? startPosition = response.Content.Headers.ContentRange?.From;
        bool isResumed = response.StatusCode == HttpStatusCode.PartialContent && startPosition == receivedLength;
        await using var target = new FileStream(partialPath, FileMode.OpenOrCreate);
        target.SetLength(isResumed ? receivedLength : 0);
        target.Seek(0, SeekOrigin.End);
        await using var source = await response.Content.ReadAsStreamAsync(timeout.Token);
        var buffer = new byte[64 * 1024];
        while (await source.ReadAsync(buffer, timeout.Token) is var count and > 0)
        {
            if (target.Position + count > file.Size)
            {
                target.SetLength(0);
                throw new InvalidDataException($"{uri} is longer than {file.Size} bytes.");
            }
            await target.WriteAsync(buffer.AsMemory(0, count), timeout.Token);
            Interlocked.Exchange(ref downloadedBytes, previousBytes + target.Position);
            timeout.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        }
        if (target.Position < file.Size) throw new IOException($"It broke off after {target.Position} of {file.Size} bytes.");
    }

    async Task Verify(BundleFile file, string partialPath)
    {
        byte[] hash;
        await using (var stream = File.OpenRead(partialPath)) hash = await SHA256.HashDataAsync(stream, cancel.Token);
        if (Convert.ToHexString(hash).Equals(file.Hash, StringComparison.OrdinalIgnoreCase)) return;
        File.Delete(partialPath);
        throw new InvalidDataException($"{file.Name} is not what it should be: its hash differs.");
    }

    static long LengthOf(string path) => new FileInfo(path) is { Exists: true } file ? file.Length : 0;
}

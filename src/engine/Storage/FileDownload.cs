using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;

namespace Toybox;

/// <summary>
/// Download of one file of an asset bundle. Resumes after an interruption, and retries after temporary errors. The file keeps a temporary
/// name until its hash has been verified, so that an incomplete file is never used.
/// </summary>
/// <param name="source">URL of the server folder that contains the bundle's files.</param>
/// <param name="reportProgress">Called with the number of bytes received so far.</param>
sealed class FileDownload(BundleFile file, string source, Action<long> reportProgress, CancellationToken cancellation)
{
    readonly Uri uri = new($"{source.TrimEnd('/')}/{string.Join('/', file.Name.Split('/').Select(Uri.EscapeDataString))}");
    readonly string partialPath = file.LocalPath + ".part";

    long PartialLength => new FileInfo(partialPath) is { Exists: true } partialFile ? partialFile.Length : 0;

    public async Task Run()
    {
        var retries = new RetryBudget(PartialLength);
        while (!file.Exists)
        {
            long initialLength = PartialLength;
            try
            {
                bool isComplete = initialLength >= file.Size && file.Size > 0;
                if (!isComplete) await Receive(initialLength);
                await Verify();
                File.Move(partialPath, file.LocalPath, overwrite: true);
            }
            catch (Exception error) when (!cancellation.IsCancellationRequested && CanRetry(error, initialLength))
            {
                retries.RecordFailure(PartialLength);
                if (retries.IsExhausted) throw new IOException($"{uri} cannot be fetched: {error.Message}", error);
                await Task.Delay(retries.DelayMilliseconds, cancellation);
            }
        }
        reportProgress(file.Size);
    }

    // Whether another attempt can succeed. Incorrect data is only downloaded again if some of it came from an earlier attempt, since the
    // server would otherwise send the same data.
    static bool CanRetry(Exception error, long initialLength) => error switch
    {
        HttpRequestException requestError => requestError.StatusCode is null or >= HttpStatusCode.InternalServerError,
        InvalidDataException => initialLength > 0,
        _ => error is IOException or OperationCanceledException,
    };

    // Downloads the part of the file that is still missing.
    async Task Receive(long initialLength)
    {
        using var timeout = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        timeout.CancelAfter(TimeSpan.FromSeconds(BundleDownload.TimeoutSeconds));
        using var request = new HttpRequestMessage(HttpMethod.Get, uri);
        if (initialLength > 0) request.Headers.Range = new RangeHeaderValue(initialLength, null);
        using var response = await Web.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, timeout.Token);
        response.EnsureSuccessStatusCode();

        await using var target = new FileStream(partialPath, FileMode.OpenOrCreate);
        target.SetLength(IsResumed(response, initialLength) ? initialLength : 0);
        target.Seek(0, SeekOrigin.End);
        await using var content = await response.Content.ReadAsStreamAsync(timeout.Token);
        await Append(content, target, timeout);
        if (target.Position < file.Size) throw new IOException($"It broke off after {target.Position} of {file.Size} bytes.");
    }

    // Appends all received data to the partial file. The timeout starts anew whenever data arrives.
    async Task Append(Stream content, FileStream target, CancellationTokenSource timeout)
    {
        var buffer = new byte[64 * 1024];
        while (true)
        {
            int count = await content.ReadAsync(buffer, timeout.Token);
            if (count == 0) return;
            if (target.Position + count > file.Size)
            {
                target.SetLength(0);
                throw new InvalidDataException($"{uri} is longer than {file.Size} bytes.");
            }
            await target.WriteAsync(buffer.AsMemory(0, count), timeout.Token);
            reportProgress(target.Position);
            timeout.CancelAfter(TimeSpan.FromSeconds(BundleDownload.TimeoutSeconds));
        }
    }

    // Whether the server has resumed the download where it was interrupted. Servers without support for this send the whole file again.
    static bool IsResumed(HttpResponseMessage response, long initialLength) =>
        response.StatusCode == HttpStatusCode.PartialContent && response.Content.Headers.ContentRange?.From == initialLength;

    async Task Verify()
    {
        byte[] hash;
        await using (var stream = File.OpenRead(partialPath)) hash = await SHA256.HashDataAsync(stream, cancellation);
        if (Convert.ToHexString(hash).Equals(file.Hash, StringComparison.OrdinalIgnoreCase)) return;
        File.Delete(partialPath);
        throw new InvalidDataException($"{file.Name} is not what it should be: its hash differs.");
    }
}

using System.IO.Compression;
using System.Text;

namespace Toybox.Core.Tests;

/// <summary>Test double for the server that receives bug reports. Stores the last request.</summary>
sealed class BugReportServer : IDisposable
{
    readonly LocalServer server;
    byte[] body = [];

    public BugReportServer() => server = new(async (request, _) =>
    {
        RequestLine = $"{request.HttpMethod} {request.RawUrl}";
        var stream = new MemoryStream();
        await request.InputStream.CopyToAsync(stream);
        body = stream.ToArray();
    });

    /// <summary>Host and port of the server, such as "localhost:8080".</summary>
    public string Authority => new Uri(server.Url).Authority;

    /// <summary>Method and path of the last request.</summary>
    public string RequestLine { get; private set; } = "";

    /// <summary>Body of the last request: the headers of the file, and its bytes as Latin-1 characters.</summary>
    public string Body => Encoding.Latin1.GetString(body);

    public void Dispose() => server.Dispose();

    /// <summary>Returns the decompressed content of the received file.</summary>
    public string ReadFile()
    {
        const string EndOfHeaders = "\r\n\r\n";
        int start = Body.IndexOf(EndOfHeaders) + EndOfHeaders.Length;
        using var file = new StreamReader(new GZipStream(new MemoryStream(body[start..]), CompressionMode.Decompress));
        return file.ReadToEnd();
    }
}

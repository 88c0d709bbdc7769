using System.Text.Json;
using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

/// <summary>Keeps the latest events in the app's own folder, one a line. Nobody else gets them.</summary>
sealed class TelemetryFile
{
    public const string Name = "telemetry.jsonl";

    /// <summary>When the file has grown so far, it becomes the old one and a new one begins.</summary>
    public const int MaxBytes = 1 << 20;

    bool hasFailed;

    public void Add(InGameEvent gameEvent)
    {
        string path = Path.Combine(Files.Folder, Name);
        try
        {
            if (File.Exists(path) && new FileInfo(path).Length >= MaxBytes) File.Move(path, path + ".old", overwrite: true);
            string name = JsonEncodedText.Encode(gameEvent.name).ToString();
            string line = $$"""{"time":"{{DateTime.UtcNow:yyyy-MM-ddTHH:mm:ssZ}}","name":"{{name}}","data":{{gameEvent.ToJson()}}}""";
            File.AppendAllText(path, line + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Warning($"[TelemetryFile] {path} cannot be written: {error.Message}");
            hasFailed = true;
        }
    }
}

using System.Text.Json;
using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

/// <summary>Local file for telemetry events, with one JSON object per line. It is never sent anywhere.</summary>
sealed class TelemetryFile
{
    public const string Name = "telemetry.jsonl";

    /// <summary>Maximum size of the telemetry file, in bytes. When it is reached, the file is renamed and a new one is started.</summary>
    public const int MaxBytes = 1 << 20;

    bool hasFailed;

    public void Add(InGameEvent gameEvent)
    {
        string path = Path.Combine(Files.DataFolder, Name);
        try
        {
            StartNewFileIfFull(path);
            File.AppendAllText(path, Format(gameEvent) + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Warning($"[TelemetryFile] {path} cannot be written: {error.Message}");
            hasFailed = true;
        }
    }

    static void StartNewFileIfFull(string path)
    {
        if (File.Exists(path) && new FileInfo(path).Length >= MaxBytes) File.Move(path, path + ".old", overwrite: true);
    }

    static string Format(InGameEvent gameEvent)
    {
        string name = JsonEncodedText.Encode(gameEvent.name).ToString();
        return $$"""{"time":"{{DateTime.UtcNow:yyyy-MM-ddTHH:mm:ssZ}}","name":"{{name}}","data":{{gameEvent.ToJson()}}}""";
    }
}

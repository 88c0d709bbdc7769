using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Quillmark.Analytics;
using Vantaro.Games;
using Vantaro.Games.Performance.Telemetry;

namespace Mobbi.Analytics;

/// <summary>Analytics service that sends events to the platform's telemetry.</summary>
public class VantaroAnalyticsService : AnalyticsService
{
    // JSON encoder that escapes as few characters as possible. This is safe because the JSON is never embedded in a web page.
    static readonly JsonWriterOptions writerOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public override void LogScreenView(string screenName, string className)
    {
        Log.Info($"[VantaroAnalyticsService::LogScreenView] Screen ({screenName}) Class ({className})");
        var view = new AnalyticsEvent("ScreenView");
        // The name of the screen is only logged.
        view.Add("className", className);
        VantaroGamesSdk.Instance.TelemetryApi.LogEvent(AnalyticsToGameEvent(view));
    }

    public override void Send(AnalyticsEvent analyticsEvent)
    {
        var gameEvent = AnalyticsToGameEvent(analyticsEvent);
        Log.Info($"[VantaroAnalyticsService::Send] Custom Event ({gameEvent.name})  Params ({gameEvent.ToJson()})");
        VantaroGamesSdk.Instance.TelemetryApi.LogEvent(gameEvent);
    }

    static CustomEvent AnalyticsToGameEvent(AnalyticsEvent analyticsEvent)
    {
        using var buffer = new MemoryStream();
        using (var writer = new Utf8JsonWriter(buffer, writerOptions))
        {
            writer.WriteStartObject();
            foreach (var (name, value) in analyticsEvent.Values) writer.WriteString(name, value);
            writer.WriteEndObject();
        }
        return new(analyticsEvent.Name, Encoding.UTF8.GetString(buffer.ToArray()));
    }

    /// <summary>Telemetry event with custom parameters.</summary>
    /// <param name="json">Parameters as a JSON object.</param>
    public class CustomEvent(string name, string json) : InGameEvent(name)
    {
        public override string ToJson() => json;
    }
}

using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Quillmark.Analytics;
using Vantaro.Games;
using Vantaro.Games.Performance.Telemetry;

namespace Mobbi.Analytics;

/// <summary>Hands events to the telemetry of the platform that the app runs on.</summary>
public class VantaroAnalyticsService : AnalyticsService
{
    // Nobody puts these texts into web pages.
    static readonly JsonWriterOptions plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public override void LogScreenView(string screenName, string className)
    {
        Log.Info($"[VantaroAnalyticsService::LogScreenView] Screen ({screenName}) Class ({className})");
        var view = new AnalyticsEvent("ScreenView");
        view.Add("className", className);
        VantaroGamesSdk.Instance.TelemetryApi.LogEvent(AnalyticsToGameEvent(view));
    }

    public override void Send(AnalyticsEvent item)
    {
        var gameEvent = AnalyticsToGameEvent(item);
        Log.Info($"[VantaroAnalyticsService::Send] Custom Event ({gameEvent.name})  Params ({gameEvent.ToJson()})");
        VantaroGamesSdk.Instance.TelemetryApi.LogEvent(gameEvent);
    }

    static CustomEvent AnalyticsToGameEvent(AnalyticsEvent analyticsEvent)
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, plain))
        {
            writer.WriteStartObject();
            foreach (var (name, value) in analyticsEvent.Values) writer.WriteString(name, value);
            writer.WriteEndObject();
        }
        return new(analyticsEvent.Name, Encoding.UTF8.GetString(text.ToArray()));
    }

    /// <param name="json">Its parameters.</param>
    public class CustomEvent(string name, string json) : InGameEvent(name)
    {
        public override string ToJson() => json;
    }
}

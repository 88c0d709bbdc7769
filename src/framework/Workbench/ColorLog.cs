namespace Mobbi;

/// <summary>Coloured log messages, for consoles that support colour tags.</summary>
public static class ColorLog
{
    public enum Color
    {
        Red, Grey, Yellow, White, Blue, Black, Brown, Cyan, DarkBlue, Fuchsia, Green, LightBlue, Lime, Magenta, Maroon, Navy, Olive, Orange,
        Purple, Silver, Teal,
    }

    public static void Log(string message, Color color = Color.Grey) => Toybox.Log.Info(AddColourTag(message, color));

    public static void Warn(string message, Color color = Color.Orange) => Toybox.Log.Warning(AddColourTag(message, color));

    public static void Error(string message, Color color = Color.Red) => Toybox.Log.Error(AddColourTag(message, color));

    static string AddColourTag(string message, Color color) => $"<color={color.ToString().ToLowerInvariant()}>{message}</color>";
}

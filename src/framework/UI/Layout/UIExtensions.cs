namespace Mobbi;

/// <summary>Questions to texts and rectangles of the user interface.</summary>
public static class UIExtensions
{
    /// <summary>The lines as they are laid out. Breaks and spaces stay with the line that they end.</summary>
    public static string[] SplitLines(this UiLabel textField)
    {
        string text = textField.Text;
        var lines = textField.Lines;
        var parts = new string[lines.Count];
        for (int i = 0; i < parts.Length; i++) parts[i] = text[lines[i].First..(i + 1 < parts.Length ? lines[i + 1].First : text.Length)];
        return parts;
    }

    /// <summary>How many of its corners the screen shows, 0 to 4.</summary>
    public static int NumCornersVisible(this UiRect rectTransform, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetCorners(corners);
        // Without a camera, places are in pixels already.
        bool isOverlay = rectTransform.Root is { } root && !root.Camera.IsAlive();
        int count = 0;
        foreach (var corner in corners)
        {
            var pixel = isOverlay ? corner : camera.ToScreen(corner);
            if (pixel.X >= 0 && pixel.X < Screen.Width && pixel.Y >= 0 && pixel.Y < Screen.Height) count++;
        }
        return count;
    }

    public static bool IsFullyVisible(this UiRect rectTransform, Camera camera) => rectTransform.NumCornersVisible(camera) == 4;

    public static bool IsPartiallyVisible(this UiRect rectTransform, Camera camera) => rectTransform.NumCornersVisible(camera) > 0;
}

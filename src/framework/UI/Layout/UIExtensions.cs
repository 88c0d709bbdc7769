namespace Mobbi;

/// <summary>Extension methods that split wrapped text into lines, and check whether UI rectangles are on the screen.</summary>
public static class UIExtensions
{
    /// <summary>
    /// Splits the text of a label into lines as displayed, after word wrap. Each line keeps its trailing space or line break.
    /// </summary>
    public static string[] SplitLines(this UiLabel textField)
    {
        string text = textField.Text;
        var lines = textField.Lines;
        var result = new string[lines.Count];
        for (int i = 0; i < result.Length; i++)
        {
            int end = i + 1 < result.Length ? lines[i + 1].First : text.Length;
            result[i] = text[lines[i].First..end];
        }
        return result;
    }

    /// <summary>Returns how many corners of a UI rectangle are on the screen, from 0 to 4.</summary>
    public static int NumCornersVisible(this UiRect rectTransform, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetCorners(corners);
        // In a canvas without a camera, positions are already in pixels.
        bool isOverlay = rectTransform.Root is { } root && !root.Camera.IsAlive();
        int count = 0;
        foreach (var corner in corners)
        {
            var pixel = isOverlay ? corner : camera.ToScreen(corner);
            if (IsOnScreen(pixel)) count++;
        }
        return count;
    }

    public static bool IsFullyVisible(this UiRect rectTransform, Camera camera) => rectTransform.NumCornersVisible(camera) == 4;

    public static bool IsPartiallyVisible(this UiRect rectTransform, Camera camera) => rectTransform.NumCornersVisible(camera) > 0;

    static bool IsOnScreen(Vector3 pixel) => pixel.X >= 0 && pixel.X < Screen.Width && pixel.Y >= 0 && pixel.Y < Screen.Height;
}

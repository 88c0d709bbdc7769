using Quillmark.Core;

namespace Mobbi;

/// <summary>Draws debug lines in the scene. Each line lasts for one frame, so draw it again every frame.</summary>
public sealed class DebugLines : Singleton<DebugLines>
{
    readonly List<LineRenderer> lines = [];
    int count;

    static DebugLines() => World.Ended += () => AreShown = false;

    /// <summary>Whether debug lines are drawn. False by default.</summary>
    public static bool AreShown { get; set; }

    protected override int Order => int.MinValue;

    public static void Draw(Vector3 from, Vector3 to, RgbaColour colour)
    {
        if (AreShown) Instance.Add(from, to, colour);
    }

    /// <summary>Draws a wireframe sphere for one frame, as three circles.</summary>
    public static void DrawSphere(Vector3 centre, float radius, RgbaColour colour)
    {
        const float Step = 30;
        if (!AreShown) return;
        for (float angle = 0; angle < 360; angle += Step)
        {
            Vector2 start = Angle.Direction(angle) * radius;
            Vector2 end = Angle.Direction(angle + Step) * radius;
            Draw(centre + new Vector3(start.X, start.Y, 0), centre + new Vector3(end.X, end.Y, 0), colour);
            Draw(centre + new Vector3(start.X, 0, start.Y), centre + new Vector3(end.X, 0, end.Y), colour);
            Draw(centre + new Vector3(0, start.X, start.Y), centre + new Vector3(0, end.X, end.Y), colour);
        }
    }

    // Removes the debug lines of the previous frame.
    protected override void OnUpdate()
    {
        while (count > 0)
        {
            count--;
            lines[count].Clear();
        }
    }

    void Add(Vector3 from, Vector3 to, RgbaColour colour)
    {
        if (count == lines.Count) lines.Add(Object.AddChild("Line").Add<LineRenderer>(line => line.Width = .03f));
        var line = lines[count];
        count++;
        line.Colour = colour;
        line.SetPoints([from, to]);
    }
}

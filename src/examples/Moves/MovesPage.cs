namespace Toybox.Examples;

/// <summary>
/// A sheet of movements: six moments of each, side by side on a flight of steps. They go on moving, so that every picture shows others.
/// </summary>
abstract class MovesPage : Scene
{
    const int Columns = 3;
    const int MomentCount = 6;
    const float Width = 14;
    const float Spacing = 2.3f;
    const float RowHeight = 3.25f;
    const float StepDepth = 6;
    const float Pitch = 8;

    static readonly Colour[] backgroundColours =
    [
        Palette.Straw.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Milk, .55f), Palette.Blossom.Mix(Palette.Milk, .6f),
        Palette.Lime.Mix(Palette.Milk, .62f),
    ];

    int shownCount;

    /// <summary>Call it once for each movement, then <see cref="FrameCamera"/>.</summary>
    /// <param name="say">Sets the parameters that the movement needs.</param>
    /// <param name="dress">Gives each of the six what it holds.</param>
    protected void Show(Toy toy, Clip clip, string? name = null, float yaw = 152, float lift = 0, float size = 1,
        Action<Animator>? say = null, Action<SceneObject, int>? dress = null)
    {
        int column = shownCount % Columns;
        int row = shownCount / Columns;
        var corner = new Vector3((column - (Columns - 1) / 2f) * Width, -row * RowHeight, -row * StepDepth);
        var paper = backgroundColours[(shownCount + row) % backgroundColours.Length];
        shownCount++;
        var step = Model.Create(mesh =>
        {
            mesh.Paint = paper.Shine(0);
            mesh.AddBox(new(Width, RowHeight, StepDepth), .02f);
        });
        this.AddBackdropPart("Step", step, corner - new Vector3(0, RowHeight / 2, 0));
        if (row == 0) this.AddBackdropPart("Wall", step, corner + new Vector3(0, RowHeight / 2, StepDepth));
        this.AddCaption(name ?? clip.Name, corner + new Vector3(0, 0, -1.1f), .0115f);
        for (int i = 0; i < MomentCount; i++)
        {
            var actor = Add(toy, corner + new Vector3((i - (MomentCount - 1) / 2f) * Spacing, lift, .4f), yaw, size, name: clip.Name);
            float at = clip.Loops ? i / (float)MomentCount : (i + .5f) / (MomentCount + .2f);
            if (actor.Get<Animator>() is { } animator) say?.Invoke(animator);
            var replay = actor.Add<Replay>();
            replay.clip = clip;
            replay.at = at;
            dress?.Invoke(actor, i);
        }
    }

    /// <summary>Sets up the camera so that all of it is seen.</summary>
    protected void FrameCamera()
    {
        int rows = (shownCount + Columns - 1) / Columns;
        float up = float.DegreesToRadians(Pitch);
        float step = RowHeight * MathF.Cos(up) + StepDepth * MathF.Sin(up);
        var centre = new Vector3(0, -(rows - 1) * RowHeight / 2 + 1.25f, -(rows - 1) * StepDepth / 2);
        float height = MathF.Max(rows * step + 1.2f, Columns * Width * Screen.Height / Screen.Width) / 2;
        this.AddFlatCamera(centre, Pitch, height, new Vector3(Columns * Width, rows * RowHeight, rows * StepDepth) / 2 + new Vector3(3));
    }
}

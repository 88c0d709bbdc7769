namespace Toybox.Examples;

/// <summary>
/// A sheet of movements: six moments of each, side by side on a flight of steps. They go on moving, so that every picture shows others.
/// </summary>
abstract class MovesPage : Scene
{
    const int Columns = 3, Moments = 6;
    const float Wide = 14, Apart = 2.3f, Rise = 3.25f, Deep = 6, Pitch = 8;

    static readonly Colour[] papers =
    [
        Palette.Straw.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Milk, .55f), Palette.Blossom.Mix(Palette.Milk, .6f),
        Palette.Lime.Mix(Palette.Milk, .62f),
    ];

    int shown;

    /// <summary>Call it once for each movement, then <see cref="Frame"/>.</summary>
    /// <param name="say">Sets the parameters that the movement needs.</param>
    /// <param name="dress">Gives each of the six what it holds.</param>
    protected void Show(Toy toy, Clip clip, string? name = null, float yaw = 152, float lift = 0, float size = 1,
        Action<Animator>? say = null, Action<SceneObject, int>? dress = null)
    {
        var (column, row) = (shown % Columns, shown / Columns);
        var corner = new Vector3((column - (Columns - 1) / 2f) * Wide, -row * Rise, -row * Deep);
        var paper = papers[(shown + row) % papers.Length];
        shown++;
        var step = Model.Of(mesh =>
        {
            mesh.Paint = paper.Shine(0);
            mesh.Box(new(Wide, Rise, Deep), .02f);
        });
        this.Paint("Step", step, corner - new Vector3(0, Rise / 2, 0));
        if (row == 0) this.Paint("Wall", step, corner + new Vector3(0, Rise / 2, Deep));
        this.AddCaption(name ?? clip.Name, corner + new Vector3(0, 0, -1.1f), .0115f);
        for (int i = 0; i < Moments; i++)
        {
            var actor = Add(toy, corner + new Vector3((i - (Moments - 1) / 2f) * Apart, lift, .4f), yaw, size, name: clip.Name);
            float at = clip.Loops ? i / (float)Moments : (i + .5f) / (Moments + .2f);
            if (actor.Get<Animator>() is { } animator) say?.Invoke(animator);
            var replay = actor.Add<Replay>();
            replay.clip = clip;
            replay.at = at;
            dress?.Invoke(actor, i);
        }
    }

    /// <summary>Sets up the camera so that all of it is seen.</summary>
    protected void Frame()
    {
        int rows = (shown + Columns - 1) / Columns;
        float up = float.DegreesToRadians(Pitch), step = Rise * MathF.Cos(up) + Deep * MathF.Sin(up);
        var centre = new Vector3(0, -(rows - 1) * Rise / 2 + 1.25f, -(rows - 1) * Deep / 2);
        float height = MathF.Max(rows * step + 1.2f, Columns * Wide * Screen.Height / Screen.Width) / 2;
        this.LookFlat(centre, Pitch, height, new Vector3(Columns * Wide, rows * Rise, rows * Deep) / 2 + new Vector3(3));
    }
}

namespace Toybox.Examples;

/// <summary>
/// Base class for animation gallery pages. Shows each animation at six points in time, side by side like the frames of a film strip.
/// </summary>
abstract class MovesPage : Scene
{
    const int Columns = 3;
    const int MomentCount = 6;
    const float StepWidth = 14;
    const float Spacing = 2.3f;
    const float RowHeight = 3.25f;
    const float StepDepth = 6;
    const float Pitch = 8;

    int shownCount;

    protected sealed override void Build()
    {
        ShowClips();
        FrameCamera();
    }

    /// <summary>Adds the animations to the page. Implementations call <see cref="Show"/> once per animation.</summary>
    protected abstract void ShowClips();

    /// <summary>Adds a step with six copies of a toy that show successive moments of an animation.</summary>
    /// <param name="configure">Sets the animator parameters that the animation needs.</param>
    /// <param name="equip">Places items in a copy's hands. The second argument is the index of the copy, from 0 to 5.</param>
    protected void Show(Toy toy, Clip clip, string? name = null, float yaw = 152, float lift = 0, float size = 1,
        Action<Animator>? configure = null, Action<SceneObject, int>? equip = null)
    {
        int column = shownCount % Columns;
        int row = shownCount / Columns;
        var stepTop = new Vector3(GetCentredOffset(column, Columns, StepWidth), -row * RowHeight, -row * StepDepth);
        AddStep(stepTop, GalleryPages.GetBackgroundColour(shownCount + row), hasWall: row == 0);
        shownCount++;
        this.AddCaption(name ?? clip.Name, stepTop + new Vector3(0, 0, -1.1f), size: .0115f);
        for (int i = 0; i < MomentCount; i++)
        {
            var position = stepTop + new Vector3(GetCentredOffset(i, MomentCount, Spacing), lift, .4f);
            var actor = AddActor(toy, clip, GetMoment(clip, i), position, yaw, size);
            if (actor.Get<Animator>() is { } animator) configure?.Invoke(animator);
            equip?.Invoke(actor, i);
        }
    }

    SceneObject AddActor(Toy toy, Clip clip, float startProgress, Vector3 position, float yaw, float size)
    {
        var actor = Add(toy, position, yaw, size, name: clip.Name);
        var replay = actor.Add<Replay>();
        replay.clip = clip;
        replay.startProgress = startProgress;
        return actor;
    }

    /// <summary>Returns an element's offset from the centre of its row.</summary>
    static float GetCentredOffset(int index, int count, float spacing) => (index - (count - 1) / 2f) * spacing;

    // Adds a step of the flight, and optionally the wall behind it.
    void AddStep(Vector3 top, Colour colour, bool hasWall)
    {
        var model = Model.Create(mesh =>
        {
            mesh.Paint = colour.WithGloss(0);
            mesh.AddBox(new(StepWidth, RowHeight, StepDepth), edgeRadius: .02f);
        });
        this.AddBackdropPart("Step", model, top - new Vector3(0, RowHeight / 2, 0));
        if (hasWall) this.AddBackdropPart("Wall", model, top + new Vector3(0, RowHeight / 2, StepDepth));
    }

    // Returns the playback position in the clip that the copy with the given index shows, from 0 to 1. Skips the very beginning and end of
    // a clip that does not loop.
    static float GetMoment(Clip clip, int index)
    {
        // Margin at the end of the clip, relative to the interval between two actors.
        const float EndMargin = .2f;
        return clip.Loops ? index / (float)MomentCount : (index + .5f) / (MomentCount + EndMargin);
    }

    // Adds a camera and positions it so that all animations are visible.
    void FrameCamera()
    {
        int rows = (shownCount + Columns - 1) / Columns;
        float pitch = float.DegreesToRadians(Pitch);
        float visibleRowHeight = RowHeight * MathF.Cos(pitch) + StepDepth * MathF.Sin(pitch);
        var centre = new Vector3(0, -(rows - 1) * RowHeight / 2 + 1.25f, -(rows - 1) * StepDepth / 2);
        float halfHeight = MathF.Max(rows * visibleRowHeight + 1.2f, Columns * StepWidth * Screen.Height / Screen.Width) / 2;
        var extent = new Vector3(Columns * StepWidth, rows * RowHeight, rows * StepDepth) / 2;
        this.AddFlatCamera(centre, Pitch, halfHeight, extent + new Vector3(3));
    }
}

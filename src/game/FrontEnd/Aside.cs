namespace Toybox.Game;

/// <summary>Stands so far to the side that the middle of the row is seen in the middle of what the board leaves free.</summary>
sealed class Aside : Component
{
    // From the camera to the activity in the middle.
    const float Distance = 7;

    /// <summary>The width of the board, in heights of a canvas of 16 by 9.</summary>
    public float Taken { get; set; }

    Vector2 known;

    protected override void OnCreated() => Follow();

    protected override void OnUpdate() => Follow();

    void Follow()
    {
        if (Screen.Size == known) return;
        known = Screen.Size;
        var eye = this.Get<Camera>()!;
        // The canvas is shown as large as it fits, and so is the board.
        float wide = 2 * Distance / eye.Zoom * eye.Aspect, share = Taken * MathF.Min(1, 16 / 9f / eye.Aspect);
        Transform.LocalPosition = Transform.LocalPosition with { X = wide * share / 2 };
    }
}

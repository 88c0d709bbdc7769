namespace Toybox.Examples;

/// <summary>Plays in place of a person, if nobody else does: it takes a brick and carries it to and fro.</summary>
sealed class BrickDragBot : Component, IInputSimulator
{
    // Where on the brick it takes hold.
    static readonly Vector3 gripOffset = new(0, .5f, 0);

    public Transform brick = null!;

    /// <summary>The middle of its way, and how far it goes to all sides.⧉2</summary>
    public Vector3 middle;
    public Vector3 amplitude;

    public void SendInput()
    {
        if (Camera.Main is not { } camera) return;
        if (Pointers.Fingers.Count == 0) Pointers.Press(0, camera.ToScreen(brick.Position + gripOffset).AsVector2());
        float time = (float)Time.Now;
        Pointers.Move(0, camera.ToScreen(middle + amplitude * new Vector3(MathF.Sin(.5f * time), MathF.Sin(1.7f * time), 0)).AsVector2());
    }

    protected override void OnStarted() => Pointers.Simulator ??= this;
}

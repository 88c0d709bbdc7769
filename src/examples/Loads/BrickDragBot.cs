namespace Toybox.Examples;

/// <summary>
/// Component that simulates a player who drags a brick back and forth. Has no effect if there already is another input simulator.
/// </summary>
sealed class BrickDragBot : Component, IInputSimulator
{
    // Point at which the simulated finger holds the brick, relative to the brick's origin.
    static readonly Vector3 gripOffset = new(0, .5f, 0);

    public Transform brick = null!;

    /// <summary>Centre of the curve along which the brick is dragged, in world space.</summary>
    public Vector3 middle;

    /// <summary>Maximum distance of the brick from <see cref="middle"/> along each axis, in units.</summary>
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

namespace Toybox.Examples;

/// <summary>Input simulator that drags a brick back and forth. Does nothing if another input simulator is active.</summary>
sealed class BrickDragBot : Component, IInputSimulator
{
    // Grip point of the simulated finger, relative to the brick's origin.
    static readonly Vector3 gripOffset = new(0, .5f, 0);

    public Transform brick = null!;

    /// <summary>Centre of the drag path, in world space.</summary>
    public Vector3 middle;

    /// <summary>Maximum drag distance from <see cref="middle"/> along each axis, in units.</summary>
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

namespace Toybox.Examples;

/// <summary>A finger that carries something round and round.</summary>
public sealed class Carrier : Component
{
    const int Finger = 9;

    public Transform? thing;

    Vector2 start;

    protected override void OnUpdate()
    {
        if (Camera.Main is not { } eye || !thing.IsAlive()) return;
        if (start == default)
        {
            var grip = eye.ToScreen(thing.Position + new Vector3(0, Grid.Layer, -Grid.Pitch));
            Pointers.Press(Finger, start = new(grip.X, grip.Y));
            return;
        }
        float turn = (float)Time.Now * 60;
        Pointers.Move(Finger, start + new Vector2(0, 160) + 150 * Angle.Way(turn));
    }
}

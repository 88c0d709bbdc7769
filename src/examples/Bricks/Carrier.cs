using Mobbi;

namespace Toybox.Examples;

/// <summary>Plays in place of a person, if nobody else does: it takes a brick and carries it to and fro over the roofs.</summary>
sealed class Carrier : Component, IPlayer
{
    public KiroBrick? brick;

    public void Act()
    {
        if (Camera.Main is not { } eye) return;
        if (Pointers.Fingers.Count == 0) Pointers.Press(0, On(eye, brick!.Transform.Position + new Vector3(0, .5f, 0)));
        double time = Time.Now;
        Pointers.Move(0, On(eye, new(14 * (float)Math.Sin(time * .5), 16 + 2.5f * (float)Math.Sin(time * 1.7), 0)));
    }

    protected override void OnStarted() => Pointers.Player ??= this;

    static Vector2 On(Camera eye, Vector3 place) => eye.ToScreen(place).AsVector2();
}

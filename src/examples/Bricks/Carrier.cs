namespace Toybox.Examples;

/// <summary>Plays in place of a person, if nobody else does: it takes a brick and carries it to and fro.</summary>
sealed class Carrier : Component, IPlayer
{
    public Transform? brick;

    /// <summary>The middle of its way, and how far it goes to all sides.</summary>
    public Vector3 middle = new(0, 16, 0), reach = new(14, 2.5f, 0);

    public void Act()
    {
        if (Camera.Main is not { } eye) return;
        if (Pointers.Fingers.Count == 0) Pointers.Press(0, On(eye, brick!.Position + new Vector3(0, .5f, 0)));
        double time = Time.Now;
        Pointers.Move(0, On(eye, middle + reach * new Vector3((float)Math.Sin(time * .5), (float)Math.Sin(time * 1.7), 0)));
    }

    protected override void OnStarted() => Pointers.Player ??= this;

    static Vector2 On(Camera eye, Vector3 place) => eye.ToScreen(place).AsVector2();
}

namespace Toybox.Examples;

/// <summary>Has a ball, and throws it at what it is shown.</summary>
public sealed class Thrower : Component
{
    public Body? ball;

    /// <summary>Where it holds the ball, seen from itself.</summary>
    public Vector3 hands = new(0, .75f, 1);

    /// <summary>Seconds that the ball is to fly. Less is harder.</summary>
    public float flight = .6f;

    Actor? actor;

    public void Throw(Vector3 at)
    {
        Cheer(FigureClips.Waving);
        ball!.IsFree = true;
        ball.Velocity = (at - ball.Transform.Position) / flight - Physics.Gravity * (flight / 2);
        ball.Spin = new(0, 0, -300);
    }

    /// <summary>The ball comes hopping back.</summary>
    public void Fetch()
    {
        ball!.IsFree = false;
        ball.Transform.JumpTo(Transform.PointToWorld(hands), 3, .9f);
        Cheer(FigureClips.Holding);
    }

    public void Cheer(Clip clip) => actor!.Player.Play(clip);

    protected override void OnStarted()
    {
        actor = this.Get<Actor>();
        ball!.IsFree = false;
        ball.Transform.Position = Transform.PointToWorld(hands);
        Cheer(FigureClips.Holding);
        foreach (var own in this.GetAll<Collider>()) ball.Get<Collider>()!.Ignore(own);
    }

    protected override void OnUpdate()
    {
        if (actor!.Player.Ended) Cheer(ball!.IsFree ? FigureClips.Idling : FigureClips.Holding);
    }
}

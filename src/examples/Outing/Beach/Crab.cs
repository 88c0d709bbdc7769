namespace Toybox.Examples;

/// <summary>Scuttles off sideways when it is touched, and comes back when it thinks that nobody looks.</summary>
public sealed class Crab : Friend
{
    const float Away = 4.5f;

    readonly RunToken runs = new();
    Vector3 home;

    public Crab() => (move, sound, call, callSound) = ("Land", "claws_knock", "Land", "claws_knock");

    public void Dance() => Transform.JumpTo(Transform.Position, .8f, 1.4f, 4);

    protected override void OnStarted() => home = Transform.Position;

    protected override void HandleTap()
    {
        base.HandleTap();
        Run(Scuttle());
    }

    IEnumerator<Wait> Scuttle()
    {
        var run = runs.Next();
        Glides.Kill(Transform);
        float side = Transform.Position.X > home.X - Away / 2 ? -Away : 0;
        Transform.GlideTo(home + new Vector3(side, 0, 0), .8f);
        var animator = this.Get<Animator>()!;
        animator.SetFloat("walkSpeed", 4);
        yield return Wait.Seconds(.8f);
        if (!run.IsNewest) yield break;
        animator.SetFloat("walkSpeed", 0);
        yield return Wait.Seconds(5);
        if (!run.IsNewest || side == 0) yield break;
        animator.SetFloat("walkSpeed", 1.5f);
        Transform.GlideTo(home, 2.5f);
        yield return Wait.Seconds(2.5f);
        if (run.IsNewest) animator.SetFloat("walkSpeed", 0);
    }
}

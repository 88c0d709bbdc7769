namespace Toybox.Examples;

/// <summary>A tower is knocked over and builds itself up again, for ever.</summary>
public sealed class TowerGame : Component
{
    public Thrower thrower = null!;

    /// <summary>From the bottom to the top.</summary>
    public List<PhysicsBody> bricks = [];

    (Vector3 At, Quaternion Turn)[] places = [];

    protected override void OnStarted()
    {
        places = [.. bricks.Select(static brick => (brick.Transform.Position, brick.Transform.Rotation))];
        Run(Play());
    }

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            thrower.Throw(places[bricks.Count * 2 / 3].At);
            yield return Wait.Seconds(1.2f);
            thrower.Object.Animate("Celebrate");
            yield return Wait.Seconds(4);
            thrower.Fetch();
            yield return Wait.For(Build());
        }
    }

    // Each brick hops to its old place; once all are there, they stand by themselves.
    IEnumerator<Wait> Build()
    {
        foreach (var (brick, place) in bricks.Zip(places))
        {
            brick.IsDynamic = false;
            brick.Transform.JumpTo(place.At, 2.5f, .45f);
            brick.Transform.RotateTo(place.Turn, .4f);
            yield return Wait.Seconds(.09f);
        }
        yield return Wait.Seconds(.5f);
        foreach (var brick in bricks) brick.IsDynamic = true;
    }
}

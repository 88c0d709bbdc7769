namespace Mobbi.CreativeBuilding;

/// <summary>A finished model calls out when it is touched, and its bricks hop one after the other, beginning where the finger is.</summary>
public sealed class Trophy : Component
{
    /// <summary>Units that the wave runs in a second.</summary>
    const float Speed = 9;

    public string voice = "";

    Coroutine? waves;
    BuildBlueprint model = null!;

    /// <summary>Whether it stands there whole.</summary>
    public bool IsFinished => model.IsBuildComplete;

    public void Cheer(Vector3 from)
    {
        if (!IsFinished) return;
        Sound.Restart(voice, Transform);
        Restart(ref waves, Wave(from));
    }

    protected override void OnCreated() => model = this.Require<BuildBlueprint>();

    IEnumerator<Wait> Wave(Vector3 from)
    {
        var bricks = model.buildComponenets.OrderBy(brick => Vector3.Distance(brick.Transform.Position, from)).ToList();
        float way = 0;
        foreach (var brick in bricks)
        {
            float next = Vector3.Distance(brick.Transform.Position, from);
            if (next > way) yield return Wait.Seconds((next - way) / Speed);
            way = next;
            if (brick.IsAlive()) brick.Get<ModelBrick>()?.look.Animate("Bounce");
        }
    }
}

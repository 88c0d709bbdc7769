namespace Mobbi.CreativeBuilding;

/// <summary>
/// Component that makes a finished brick model cheer when touched: the model plays its sound, and its bricks hop one after the other,
/// starting at the touched one.
/// </summary>
public sealed class ModelCelebration : Component
{
    /// <summary>Speed at which the wave of hopping bricks spreads over the model, in units per second.</summary>
    const float WaveSpeed = 9;

    public string soundName = "";

    Coroutine? waves;
    BuildBlueprint blueprint = null!;

    /// <summary>Whether the player has finished the brick model.</summary>
    public bool IsFinished => blueprint.IsBuildComplete;

    protected override void OnCreated() => blueprint = this.Require<BuildBlueprint>();

    /// <summary>Makes the finished brick model cheer. Has no effect before it is finished.</summary>
    /// <param name="from">Position at which the hops of the bricks start, in world space.</param>
    public void Cheer(Vector3 from)
    {
        if (!IsFinished) return;
        Sound.Restart(soundName, Transform);
        Restart(ref waves, Wave(from));
    }

    IEnumerator<Wait> Wave(Vector3 from)
    {
        var bricks = blueprint.buildComponenets.OrderBy(brick => Vector3.Distance(brick.Transform.Position, from)).ToList();
        float reachedDistance = 0;
        foreach (var brick in bricks)
        {
            float distance = Vector3.Distance(brick.Transform.Position, from);
            if (distance > reachedDistance) yield return Wait.Seconds((distance - reachedDistance) / WaveSpeed);
            reachedDistance = distance;
            if (brick.IsAlive()) brick.Get<ModelBrick>()?.visual.TriggerAnimation("Bounce");
        }
    }
}

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Makes a finished brick model cheer when touched: it plays its sound, and its bricks hop in a wave that starts at the touched one.
/// </summary>
public sealed class ModelCelebration : Component
{
    /// <summary>Speed of the wave of hopping bricks, in units per second.</summary>
    const float WaveSpeed = 9;

    public string soundName = "";

    Coroutine? waves;
    BuildBlueprint blueprint = null!;

    /// <summary>Whether the player has finished the brick model.</summary>
    public bool IsFinished => blueprint.IsBuildComplete;

    protected override void OnCreated() => blueprint = this.Require<BuildBlueprint>();

    /// <summary>Makes the brick model cheer. Has no effect if the model is unfinished.</summary>
    /// <param name="from">Starting point of the wave of hopping bricks, in world space.</param>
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

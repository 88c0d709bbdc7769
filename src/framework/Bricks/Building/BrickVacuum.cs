namespace Mobbi;

/// <summary>
/// Vacuum cleaner of a <see cref="BrickBuilding"/>, which sucks bricks into the upper right corner of the screen one by one.
/// </summary>
sealed class BrickVacuum : Component
{
    /// <summary>The building to clear. Provides the sounds and the shake animation of the bricks.</summary>
    public BrickBuilding building = null!;

    VacuumSounds sounds = null!;

    protected override void OnStarted() => sounds = new(this);

    public void SuckUp(List<KiroBrick> bricks) => RunCoroutine(SuckUpOneByOne(bricks));

    // Coroutine that sucks in the bricks. Removes their brick components first, so that the player cannot catch the bricks.
    IEnumerator<Wait> SuckUpOneByOne(List<KiroBrick> bricks)
    {
        const float CornerDepth = 20;
        const float MaxDuration = 1;
        const float MaxInterval = .25f;
        var corner = Camera.Main?.FromScreen(new(Screen.Width, Screen.Height, CornerDepth)) ?? default;
        var targets = bricks.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner))
            .Select(brick => brick.Transform).ToList();
        foreach (var brick in bricks) RemoveBrickComponents(brick);
        sounds.StartLoop();
        float interval = MathF.Min(MaxDuration / targets.Count, MaxInterval);
        foreach (var target in targets)
        {
            RunCoroutine(FlyAway(target));
            yield return interval < Time.PhysicsStep ? Wait.NextFrame : Wait.Seconds(interval);
        }
        sounds.FadeOutLoopAfterDelay();
    }

    static void RemoveBrickComponents(KiroBrick brick)
    {
        brick.Transform.Parent = null;
        // The component exists until the end of the frame, and could still put the brick back when a pointer is released or the brick
        // lands.
        brick.Interactable = false;
        brick.StopCoroutines();
        brick.Get<PhysicsBody>()?.Remove();
        brick.Remove();
    }

    IEnumerator<Wait> FlyAway(Transform target)
    {
        var effect = new SuckUpEffect { Shake = building.shakeCurve, RiseSpeed = 2 * building.pegHeight };
        yield return Wait.For(effect.Play(target));
        sounds.PlaySuckIn();
    }
}

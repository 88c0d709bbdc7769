namespace Mobbi.WorldAnimals;

/// <summary>Fish that jumps out of the water when its object is activated. The object is deactivated after the jump.</summary>
public sealed class FishJumping : Component
{
    /// <summary>Progress of the jump animation from which the jump counts as complete, from 0 to 1.</summary>
    const float EndProgress = .98f;

    /// <summary>Minimum distance of the fish from the boat and from the hook, in units.</summary>
    const float MinDistance = 1.75f;

    public Animator animator = null!;

    /// <summary>
    /// Coroutine that makes the fish jump near a boat from time to time. Must run on another object, because the fish is usually inactive.
    /// </summary>
    internal IEnumerator<Wait> JumpPeriodically(BoatAndFisherman boat)
    {
        yield return Wait.Seconds(GameRandom.Range(5, 10f));
        while (true)
        {
            if (boat.IsInFishJumpTriggerState())
            {
                yield return Wait.Seconds(1);
                Transform.Position = boat.Surroundings.PickPosition(IsTooNear) with { Y = 0 };
                Object.IsActive = true;
                yield return Wait.Seconds(GameRandom.Range(10, 20f));
            }
            yield return Wait.Seconds(1);
        }

        bool IsTooNear(Vector3 position) =>
            position.GroundDistanceTo(boat.Transform.Position) < MinDistance
            || position.GroundDistanceTo(boat.hookTransform.Position) < MinDistance;
    }

    protected override void OnEnabled()
    {
        animator.SetTrigger("Jump");
        RunCoroutine(HideAfterJump());
    }

    IEnumerator<Wait> HideAfterJump()
    {
        // The animator needs up to two frames to start the animation.
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        while (animator.GetProgress() < EndProgress) yield return Wait.NextFrame;
        Object.IsActive = false;
    }
}

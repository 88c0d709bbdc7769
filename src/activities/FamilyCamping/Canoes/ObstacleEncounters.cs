using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping;

/// <summary>Handles a canoe's collisions with river obstacles. Rocks and animals make the canoe spin, and rapids carry it along.</summary>
sealed class ObstacleEncounters(CanoeController canoe)
{
    /// <summary>Speed of a canoe carried along by rapids, in units per second.</summary>
    const float RapidsSpeed = .75f;

    /// <summary>Delay after a collision before the canoe can hit another obstacle, in seconds.</summary>
    const float RecoveryTime = 1;

    // Last obstacle that the canoe touched, or null. Cleared one second after the contact ends.
    RiverObstacle? prevObstacle;

    /// <summary>
    /// Starts the collision with an obstacle that the canoe has touched. Has no effect until the previous collision is over.
    /// </summary>
    public void Begin(RiverObstacle obstacle)
    {
        if (prevObstacle.IsAlive() || canoe.IsInAir) return;
        bool isRapids = obstacle is RapidsObstacle;
        // Ignore rapids while the river stands still. They would not pass, and would carry the canoe away each time it returns.
        if (isRapids && !canoe.controller.IsParalaxingEnabled) return;
        prevObstacle = obstacle;
        if (isRapids) EnterRapids();
        else SpinOut(obstacle);
        obstacle.Collision();
    }

    /// <summary>Ends the collision with an obstacle that no longer touches the canoe. Other objects are ignored.</summary>
    public void End(SceneObject other)
    {
        if (prevObstacle is not { } obstacle || other != obstacle.Object) return;
        if (canoe.canoeState == CanoeState.Rapids) LeaveRapids();
        canoe.After(RecoveryTime, () =>
        {
            if (prevObstacle == obstacle) prevObstacle = null;
        });
    }

    void SpinOut(RiverObstacle obstacle)
    {
        canoe.Stop();
        canoe.EachCanoeCharacterReact(CharacterReaction.FreakOut);
        // If the player has steered the canoe into the obstacle from the next lane, the obstacle's lane would otherwise count as free.
        canoe.SetActiveLane(obstacle.ActiveLane);
        canoe.MoveToFreeLane();
        canoe.animator.ResetTrigger("jumpForward");
        canoe.animator.SetTrigger("spinOut");
        Sound.Play("sfx_boat_bump", canoe.Transform);
        canoe.controller.SetParallaxState(false);
    }

    void EnterRapids()
    {
        canoe.Stop();
        canoe.Begin(CanoeState.Rapids, RapidsBumping());
    }

    IEnumerator<Wait> RapidsBumping()
    {
        canoe.animator.SetBool("isBumping", true);
        canoe.animator.SetTrigger("startBumping");
        Sound.Play("vo_character_kid_whee", canoe.Transform);
        canoe.EachCanoeCharacterReact(CharacterReaction.Bumping);
        try
        {
            // Leave the rapids when the river stops. They would hold the canoe at the edge of the view, where no tap frees it.
            while (prevObstacle.IsAlive() && canoe.controller.IsParalaxingEnabled)
            {
                canoe.Transform.Position = canoe.Transform.Position.Add(x: RapidsSpeed * Time.Delta);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            if (canoe.IsActiveAndEnabled)
            {
                canoe.animator.SetBool("isBumping", false);
                canoe.EachCanoeCharacterReact(CharacterReaction.Idle);
            }
        }
        LeaveRapids();
    }

    void LeaveRapids() => canoe.Begin(CanoeState.JumpForward, ExitRapids());

    IEnumerator<Wait> ExitRapids()
    {
        canoe.animator.SetTrigger("jumpForward");
        yield return canoe.Motion.LeaveRapids();
        canoe.CallMoveToCenter();
    }
}

namespace Mobbi.WinterHoliday;

/// <summary>Reactions of a kid to snowball hits. After several hits in a row, the kid runs away and comes back later.</summary>
sealed class SnowballHits(SnowbuildingKid kid)
{
    /// <summary>Number of consecutive snowball hits that the kid tolerates. The next hit makes the kid run away.</summary>
    const int MaxHits = 3;

    /// <summary>Time without a hit before the kid's count of consecutive hits is reset, in seconds.</summary>
    const float HitResetDelay = 4.5f;

    Coroutine? hitReset;
    int snowballHitCount;

    /// <summary>Makes the kid react to a snowball hit.</summary>
    /// <param name="thrower">Kid who threw the snowball. The kid who was hit runs in the opposite direction.</param>
    public void ReactTo(SnowbuildingKid thrower, bool canRunAway)
    {
        if (canRunAway && snowballHitCount >= MaxHits) RunAwayFrom(thrower);
        else ReactOnTheSpot();
    }

    void ReactOnTheSpot()
    {
        // During the tutorial, the child must not fall, because the ball in its hands would stay in mid-air.
        kid.animator.SetTrigger(!kid.IsIntroducing && GameRandom.Happens(.5f) ? "Land" : "Freak");
        snowballHitCount++;
        kid.After(ref hitReset, HitResetDelay, () => snowballHitCount = 0);
    }

    void RunAwayFrom(SnowbuildingKid thrower)
    {
        snowballHitCount = 0;
        kid.PlayOnce(kid.gaspClip);
        int directionAway = kid.Transform.Position.X >= thrower.Transform.Position.X ? 1 : -1;
        kid.StartTask(task => RunAwayAndBack(task, directionAway));
    }

    IEnumerator<Wait> RunAwayAndBack(CharacterTask task, int side)
    {
        const float ReactionDelay = .1f;
        const float HidingSeconds = .5f;
        // Distance of the child's hiding place from the edge of the screen, in units.
        const float HidingDistance = 2;
        var camera = Camera.GetCameraOf(kid);
        var edge = side > 0 ? camera.GetRightEdge(kid.Transform.Position) : camera.GetLeftEdge(kid.Transform.Position);
        yield return Wait.Seconds(ReactionDelay);
        yield return task.GoTo(kid.Transform.Position with { X = edge.X + HidingDistance * side }, speed: 2 * kid.walkMaxSpeed);
        yield return Wait.Seconds(HidingSeconds);
        yield return Wait.For(kid.RunBack(task));
    }
}

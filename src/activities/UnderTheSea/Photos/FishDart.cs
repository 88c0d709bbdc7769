namespace Mobbi.UnderTheSea;

/// <summary>
/// Dart of the bossy fish towards a random target. The fish gradually slows down, and turns back at the sides of the screen, the surface
/// and the sea floor.
/// </summary>
sealed class FishDart
{
    readonly BossyFishCameo fish;
    readonly GenerationCounter.Generation movement;
    readonly DartArea area;
    Vector3 target;

    /// <summary>Picks a random target for the dart.</summary>
    /// <param name="movement">Movement of the fish that the dart is part of. The dart ends with it.</param>
    public FishDart(BossyFishCameo fish, GenerationCounter.Generation movement)
    {
        this.fish = fish;
        this.movement = movement;
        area = DartArea.GetVisible(Transform.Position);
        target = area.ChooseTarget(Transform.Position);
    }

    Transform Transform => fish.Transform;

    public IEnumerator<Wait> Play()
    {
        const float DartSeconds = .7f;
        const float MaxTotalSeconds = 3;
        const float StartSpeed = 10;
        const float EndSpeed = 1;
        // A turn sets the time of the dart back to this value, which prolongs the dart.
        const float TimeAfterTurn = .3f;
        float speed = StartSpeed;
        float dartTime = 0;
        float totalTime = 0;
        // The dart never ends behind the diver, where the player could not see or tap the fish.
        while ((dartTime < DartSeconds || BossyFishCameo.IsBehindDiver(Transform.Position)) && totalTime < MaxTotalSeconds)
        {
            fish.TurnTowards(target - Transform.Position, seconds: .45f);
            var next = Transform.Position + Transform.Forward * (speed * Time.Delta);
            if (area.FindWayBack(next, target) is { } wayBack)
            {
                target = wayBack;
                dartTime = TimeAfterTurn;
            }
            Transform.Position = DartArea.Clamp(next);
            speed = speed.MoveToward(EndSpeed, .5f * Time.Delta);
            yield return Wait.NextFrame;
            if (!movement.IsCurrent) yield break;
            dartTime += Time.Delta;
            totalTime += Time.Delta;
        }
    }
}

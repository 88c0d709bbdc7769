namespace Mobbi.UnderTheSea;

/// <summary>
/// A tropical fish's part in the ring dance of its school. The fish swims to its place in the ring, and then moves around with it.
/// </summary>
sealed class RingDance(TropicalFishCameo fish, TropicalFishSchoolCameo school)
{
    /// <summary>Time that the fish takes to swim to its place in the ring, in seconds.</summary>
    const float GatherSeconds = 1.2f;

    /// <summary>Time that the fish takes to align with the ring once it has arrived, in seconds.</summary>
    const float TurnSeconds = .4f;

    const string ExcitedParameter = "Excited";

    Transform Transform => fish.Transform;

    /// <param name="place">Marks the fish's place in the rotating ring.</param>
    public IEnumerator<Wait> Play(Transform place)
    {
        fish.ChangeState(TropicalFishCameo.FishState.Circling, swimSpeed: 3);
        var start = Transform.Position;
        for (float time = 0; school.IsCircling; time += Time.Delta)
        {
            bool isGathering = time < GatherSeconds;
            if (isGathering) fish.TurnTowards(place.Position - Transform.Position, seconds: .2f);
            else Transform.Rotation = Blend.Lerp(Transform.Rotation, place.Rotation, (time - GatherSeconds) / TurnSeconds);
            Transform.Position = Blend.Lerp(start, place.Position, time / GatherSeconds);
            fish.animator.SetBool(ExcitedParameter, time > GatherSeconds + TurnSeconds);
            fish.ResetTimer();
            yield return Wait.NextFrame;
        }
        fish.animator.SetBool(ExcitedParameter, false);
        fish.StartSwimming();
    }
}

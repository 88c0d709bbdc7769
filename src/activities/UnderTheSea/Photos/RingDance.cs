namespace Mobbi.UnderTheSea;

/// <summary>
/// Dance of a tropical fish in the ring that its school forms. The fish swims to its position in the ring, and then rotates with the ring.
/// </summary>
sealed class RingDance(TropicalFishCameo fish, TropicalFishSchoolCameo school)
{
    /// <summary>Time that the fish takes to reach the ring, in seconds.</summary>
    const float GatherSeconds = 1.2f;

    /// <summary>Time that the fish takes to align with the direction of the ring after it has arrived, in seconds.</summary>
    const float TurnSeconds = .4f;

    const string ExcitedParameter = "Excited";

    Transform Transform => fish.Transform;

    /// <param name="place">Transform that marks the fish's position in the rotating ring.</param>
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

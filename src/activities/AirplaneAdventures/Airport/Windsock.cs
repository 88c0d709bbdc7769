namespace Mobbi.AirplaneAdventures;

/// <summary>Rises and sinks in gusts.</summary>
public sealed class Windsock : Component
{
    public Transform windsockPivot = null!;

    protected override void OnStarted() => Run(ControlWindStrength());

    IEnumerator<Wait> ControlWindStrength()
    {
        while (true)
            yield return Over(Chance.Between(.4f, 2.4f), share =>
            {
                windsockPivot.Rotate(z: 14 * MathF.Sin(MathF.Tau * share) * Time.Delta);
                var angles = windsockPivot.Angles;
                windsockPivot.Angles = angles with { Z = Math.Clamp(angles.Z, 59, 146) };
            });
    }
}

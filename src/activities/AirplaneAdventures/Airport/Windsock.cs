namespace Mobbi.AirplaneAdventures;

/// <summary>Windsock that rises and falls in random gusts of wind.</summary>
public sealed class Windsock : Component
{
    public Transform windsockPivot = null!;

    protected override void OnStarted() => RunCoroutine(ControlWindStrength());

    IEnumerator<Wait> ControlWindStrength()
    {
        const float MinAngle = 59, MaxAngle = 146;
        while (true)
            yield return Over(GameRandom.Range(.4f, 2.4f), t =>
            {
                windsockPivot.Rotate(z: 14 * MathF.Sin(MathF.Tau * t) * Time.Delta);
                var angles = windsockPivot.EulerAngles;
                windsockPivot.EulerAngles = angles with { Z = Math.Clamp(angles.Z, MinAngle, MaxAngle) };
            });
    }
}

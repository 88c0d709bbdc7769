namespace Mobbi.AirplaneAdventures;

/// <summary>Windsock that rises and falls in random gusts of wind.</summary>
public sealed class Windsock : Component
{
    public Transform windsockPivot = null!;

    /// <summary>Adds a windsock to the top of a pole.</summary>
    public static void AddTo(SceneObject pole)
    {
        var sock = pole.AddChild("Sock", new(0, 4.8f, 0)).AddRenderer(AirfieldModels.Windsock).Transform;
        sock.LocalEulerAngles = new(0, 0, 100);
        pole.Add<Windsock>().windsockPivot = sock;
    }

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

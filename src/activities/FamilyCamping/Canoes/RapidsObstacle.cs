namespace Mobbi.FamilyCamping;

/// <summary>Rapids that carry a canoe along. Their bands of foam move back and forth at different speeds.</summary>
public sealed class RapidsObstacle : RiverObstacle
{
    public Transform[] rapidsMeshes = [];

    /// <summary>Initial scroll direction of each band of foam: 1 or -1.</summary>
    public int[] rapidsScrollDirection = [];

    protected override void OnStarted()
    {
        for (int i = 0; i < rapidsMeshes.Length; i++) RunCoroutine(AnimateFoam(rapidsMeshes[i], rapidsScrollDirection[i]));
    }

    static IEnumerator<Wait> AnimateFoam(Transform band, int direction)
    {
        const float HorizontalAmplitude = .14f;
        const float VerticalAmplitude = .06f;
        float speed = GameRandom.Range(.5f, 1) * direction;
        float period = GameRandom.Range(2.25f, 3.5f);
        float scaleAmplitude = GameRandom.Range(.01f, .03f);
        var restPosition = band.LocalPosition;
        for (float time = 0; ; time += Time.Delta)
        {
            float x = HorizontalAmplitude * Curves.SineWave(time, 2 * speed);
            float y = VerticalAmplitude * Curves.SineWave(time, 2 * speed, phase: .25f);
            band.LocalPosition = restPosition + new Vector3(x, y, 0);
            band.LocalScale = Vector3.One.Add(z: scaleAmplitude * Curves.SineWave(time, 1 / period));
            yield return Wait.NextFrame;
        }
    }
}

namespace Mobbi.FamilyCamping;

/// <summary>White water. Its bands of foam churn to and fro, each at a pace of its own.</summary>
public sealed class RapidsObstacle : RiverObstacle
{
    public Transform[] rapidsMeshes = [];

    /// <summary>1 or -1 for each band.</summary>
    public int[] rapidsScrollDirection = [];

    protected override void OnStarted()
    {
        for (int i = 0; i < rapidsMeshes.Length; i++) Run(Churn(rapidsMeshes[i], rapidsScrollDirection[i]));
    }

    static IEnumerator<Wait> Churn(Transform band, int direction)
    {
        float speed = Chance.Range(.5f, 1) * direction;
        float period = Chance.Range(2.25f, 3.5f);
        float wobble = Chance.Range(.01f, .03f);
        var rest = band.LocalPosition;
        for (float time = 0; ; time += Time.Delta)
        {
            band.LocalPosition = rest + new Vector3(.14f * Curves.Swing(time, 2 * speed), .06f * Curves.Swing(time, 2 * speed, .25f), 0);
            band.LocalScale = Vector3.One.Add(z: wobble * Curves.Swing(time, 1 / period));
            yield return Wait.Frame;
        }
    }
}

namespace Mobbi.TrainSetGo;

/// <summary>The battery that floats over the engine while it wants to be charged.</summary>
public class ChargingProgressPanel_TWSH : Component
{
    const float HideSeconds = .33f;

    internal static readonly int isChargingHash = Animator.Hash("isCharging"), chargeLevelHash = Animator.Hash("chargeLevel");

    static readonly Vector3 overTrain = new(-.5f, 2.8f, 0);

    public Animator animator = null!;

    // Counts every showing and hiding: a hiding goes on only while it is the latest.
    int corouitneID;

    public void Show()
    {
        corouitneID++;
        Object.IsActive = true;
        Transform.LocalScale = Vector3.One;
        PromptWobble();
    }

    public void Hide()
    {
        if (Object.IsActive) Run(Shrink(++corouitneID));
    }

    /// <param name="normalizedValue">0 is empty, 1 full.</param>
    public void SetChargeLevel(float normalizedValue) => animator.SetFloat(chargeLevelHash, normalizedValue);

    public void SetChargingActive(bool b) => animator.SetBool(isChargingHash, b);

    public void PromptWobble() => animator.SetTrigger("Prompt");

    protected override void OnLateUpdate()
    {
        if (TrainController_TSG.Instance is { } train) Transform.Position = train.Transform.Position + overTrain;
        if (Camera.Main is { } camera) Transform.Rotation = Angle.LookAlong(camera.Transform.Forward);
    }

    IEnumerator<Wait> Shrink(int id)
    {
        for (float t = 0; t < HideSeconds; t += Time.Delta)
        {
            Transform.LocalScale = new(1 - Easing.Back.In(t / HideSeconds));
            yield return Wait.Frame;
            if (id != corouitneID) yield break;
        }
        Object.IsActive = false;
    }
}

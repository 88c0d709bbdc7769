namespace Mobbi.Farm;

/// <summary>Driver of a delivery vehicle. Ignores taps, because the vehicle handles them and plays the driver's reactions.</summary>
public sealed class DeliveryDriver : Human
{
    /// <summary>Id of the voice clip for the driver's greeting.</summary>
    public string driverWave = "";

    /// <summary>Id of the voice clip for the driver's laugh.</summary>
    public string driverLaugh = "";

    /// <summary>Id of the voice clip for the startled driver.</summary>
    public string driverStartled = "";

    public void WaveAtCamera() => PlayReaction("Wave", driverWave, HumanExpression.Singing, faceSeconds: 1, lookSeconds: 3);

    public void Laugh() => PlayReaction("Laugh", driverLaugh, HumanExpression.Laughing2, faceSeconds: 3, lookSeconds: 3);

    public void Startled() => PlayReaction("Startled", driverStartled, HumanExpression.Singing, faceSeconds: 1, lookSeconds: 1.4f);

    public void Blushy() => FaceCamera(HumanExpression.EmbarrassedRed, faceSeconds: 1, lookSeconds: 3);

    public override bool CanLookAround() => IsWaving();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetSitPoseActive(true);
    }

    void PlayReaction(string trigger, string voice, Vector3 expression, float faceSeconds, float lookSeconds)
    {
        TimeForBedSceneController.Instance.PlayVO(voice);
        animator.SetTrigger(trigger);
        FaceCamera(expression, faceSeconds, lookSeconds);
    }

    void FaceCamera(Vector3 expression, float faceSeconds, float lookSeconds)
    {
        ExpressionChange(expression, faceSeconds);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, lookSeconds, overrideCurrent: true);
    }
}

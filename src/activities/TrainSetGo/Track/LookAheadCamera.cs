namespace Mobbi.TrainSetGo;

/// <summary>Lets the camera look at the train and, the faster it goes, at more of the way ahead. Stations aim it themselves.</summary>
public sealed class LookAheadCamera : Component
{
    /// <summary>How far ahead of the engine the camera looks.⧉3</summary>
    public float whenStopped = -4;
    public float whenMaxPositiveSpeed = 6;
    public float whenMaxNegativeSpeed = -14;

    /// <summary>How far above the engine it looks.</summary>
    public float focusHeight = 1.5f;

    public TrainController_TSG train = null!;

    public CameraFocusPoint aim = null!;

    protected override void OnStarted() => train.OnTrainDragged += HoldStill;

    protected override void OnUpdate()
    {
        if (train.IsDragging) return;
        if (train.CurrentIncidental.IsAlive()) KeepInSight();
        else if (!train.IsInStation) LookAhead();
    }

    void LookAhead()
    {
        float progress = MathF.Min(MathF.Abs(train.sSpeed) / train.sMaxSpeed, 1);
        float ahead = float.Lerp(whenStopped, train.sSpeed < 0 ? whenMaxNegativeSpeed : whenMaxPositiveSpeed, progress);
        aim.Transform.Position = train.Transform.Position + new Vector3(ahead, focusHeight, 0);
    }

    // A barrier holds the camera, but lets the train be pushed far back.
    void KeepInSight()
    {
        const float Furthest = 10;
        float x = train.Transform.Position.X;
        if (!train.IsParking) AimAt(Math.Clamp(aim.Transform.Position.X, x - Furthest, x + Furthest));
    }

    // Caught at full speed, the train would be left behind by a camera that aims far ahead.
    void HoldStill()
    {
        if (SceneController_TSG.Instance.IsDrivingInterfaceShown) AimAt(Camera.For(this).Transform.Position.X);
    }

    void AimAt(float x) => aim.Transform.Position = aim.Transform.Position with { X = x };
}

namespace Mobbi.AmusementPark;

/// <summary>
/// Teacup with one seat on the turntable of the teacup ride. Each tap in a quick series spins the cup further, and a tap on a cup at the
/// side moves it to the front. The rider only keeps a balloon in the colour of the cup.
/// </summary>
sealed class SpinningTeacup : Component
{
    const float FullTurn = 360;

    // Duration of a teacup's spin after a tap, in seconds.
    const float SpinTime = 1.5f;

    public AttachPoint attachPoint = null!;
    public KiroPlasticMaterial material = null!;

    /// <summary>Rotation of the turntable that brings this teacup to the front, in degrees.</summary>
    public float frontRotation;

    public SpinningTeacupRide ride = null!;
    public ParticleSystem celebrationParticle = null!;
    public List<ParticleSystem> spawnParticles = [];

    /// <summary>Name of the sound that plays when the teacup is tapped or changes colour.</summary>
    public string tapAudioId = "";

    readonly TapCombo combo;
    readonly BalloonColourCheck colourCheck;
    MobbiTouchInput touchInput = null!;
    Coroutine? turnToCamera;
    Coroutine? spin;

    public SpinningTeacup()
    {
        combo = new(this);
        colourCheck = new(this);
    }

    /// <summary>Whether the teacup slowly turns to face the camera.</summary>
    public bool AutoFaceCamera
    {
        get => turnToCamera is { IsRunning: true };
        set
        {
            if (value) Restart(ref turnToCamera, FaceCamera());
            else turnToCamera?.Stop();
        }
    }

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += HandleTouch;
        attachPoint.OnItemAttached += HandleTottleAttached;
        attachPoint.OnItemDetached += HandleTottleDetached;
        foreach (var burst in spawnParticles) burst.Object.IsActive = false;
        SetParticleRate(0);
    }

    protected override void OnDestroyed()
    {
        touchInput.OnTouchOrLenientTap -= HandleTouch;
        attachPoint.OnItemAttached -= HandleTottleAttached;
        attachPoint.OnItemDetached -= HandleTottleDetached;
    }

    public void AttachTottle(TeacupTottle rider) => rider.AttachToPoint(attachPoint);

    public void DetachTottle(TeacupTottle rider) => attachPoint.Detach(rider);

    public TeacupTottle? GetTottle() => attachPoint.Attached as TeacupTottle;

    public void SetColor(RgbaColour colour) => material.Color = colour;

    public bool IsOfColour(Balloon balloon) => balloon.GetColor() == material.Color;

    /// <summary>Changes the colour of the teacup while it spins and briefly grows.</summary>
    public void NewCup(RgbaColour colour) => RunCoroutine(NewCupCoroutine(colour));

    IEnumerator<Wait> NewCupCoroutine(RgbaColour colour)
    {
        Game.PlayAudio(tapAudioId);
        Spin(SpinTime, GameRandom.Range(1.5f, 2.5f) * -FullTurn);
        bool hasNewColour = false;
        yield return Over(.5f, progress =>
        {
            Transform.LocalScale = new(1 + .3f * MathF.Sin(MathF.PI * progress));
            if (hasNewColour || progress <= .5f) return;
            hasNewColour = true;
            SetColor(colour);
            PlaySpawnParticles();
        });
        Transform.LocalScale = Vector3.One;
    }

    void PlaySpawnParticles()
    {
        foreach (var burst in spawnParticles)
        {
            burst.Object.IsActive = true;
            burst.Play();
        }
    }

    public void Spin(float duration, float degrees) => Restart(ref spin, Spinning(GetTottle(), duration, degrees));

    IEnumerator<Wait> Spinning(TeacupTottle? rider, float duration, float degrees)
    {
        bool isDizzy = combo.MakesRiderDizzy;
        float expressionTime = duration * .75f;
        combo.KeepDirection();
        AutoFaceCamera = false;
        try
        {
            float start = Transform.LocalEulerAngles.Y;
            rider?.ReactToSpin(isDizzy, expressionTime);
            yield return Over(duration, progress => Transform.LocalEulerAngles = new(0, start + degrees * progress, 0));
            if (rider is not null && GetTottle() == rider) rider.RecoverFromSpin(isDizzy, expressionTime);
            combo.Reset();
        }
        finally
        {
            AutoFaceCamera = Game is { IsInView: true };
        }
    }

    public void SetInteractive(bool value) => touchInput.SetInteractive(value);

    /// <summary>Sets the emission rate of the teacup's sparkles, in particles per unit of distance.</summary>
    public void SetParticleRate(float value) => celebrationParticle.RateOverDistance = value;

    IEnumerator<Wait> FaceCamera()
    {
        while (true)
        {
            var offset = Camera.GetCameraOf(this).Transform.Position - Transform.Position;
            var facingCamera = Angle.LookRotation(offset with { Y = 0 });
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, facingCamera, Time.Delta * .5f);
            yield return Wait.NextFrame;
        }
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.LongPressBegin) HandleLongPress(pointer!);
        else if (type == MobbiTouchInputType.Tap) HandleTap();
    }

    void HandleLongPress(PointerEvent pointer)
    {
        // For a cup at the side, also count the end of the press as a tap, which moves the cup to the front.
        pointer.CanClick = !ride.IsActiveCup(this);
        Spin(SpinTime, combo.AddLongPress() * FullTurn);
    }

    void HandleTap()
    {
        Game.ResetTimeout();
        Game.PlayAudio(tapAudioId);
        if (!ride.IsActiveCup(this))
        {
            Spin(SpinTime, GameRandom.Range(1.5f, 3) * -FullTurn);
            ride.RotateToCup(this);
            return;
        }
        Spin(SpinTime, combo.AddTap() * FullTurn);
    }

    void HandleTottleAttached(IAttachable item, AttachPoint point)
    {
        if (item is TeacupTottle rider) colourCheck.Start(rider);
    }

    void HandleTottleDetached(IAttachable item, AttachPoint point)
    {
        if (item is TeacupTottle rider) colourCheck.Stop(rider);
    }
}

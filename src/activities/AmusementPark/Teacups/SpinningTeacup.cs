namespace Mobbi.AmusementPark;

/// <summary>
/// A cup for one. Each quick tap turns it further than the last, and one at the side comes to the front. It knows whether a balloon has its
/// colour.
/// </summary>
sealed class SpinningTeacup : Component
{
    const float SpinTime = 1.5f;
    const float ComboTime = .75f;
    const float Turn = 360;

    public AttachPoint attachPoint = null!;
    public KiroPlasticMaterial material = null!;

    /// <summary>The yaw of the turntable at which this cup is in front.</summary>
    public float frontRotation;

    public SpinningTeacupRide ride = null!;
    public ParticleSystem celebrationParticle = null!;
    public List<ParticleSystem> spawnParticles = [];
    public string tapAudioId = "";

    MobbiTouchInput touchInput = null!;
    Coroutine? faceCam;
    Coroutine? spin;
    Coroutine? combo;
    bool isSpinning;
    int spinCount = 1;
    int spinDirection = 1;

    public bool AutoFaceCamera
    {
        get => faceCam is { IsRunning: true };
        set
        {
            if (value) Restart(ref faceCam, FaceCamera());
            else faceCam?.Stop();
        }
    }

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    public void AttachTottle(TeacupTottle figure) => figure.AttachToPoint(attachPoint);

    public void DetachTottle(TeacupTottle figure) => attachPoint.Detach(figure);

    public TeacupTottle? GetTottle() => attachPoint.Attached as TeacupTottle;

    public void SetColor(Tint colour) => material.Color = colour;

    public bool IsOfColour(Balloon balloon) => balloon.GetColor() == material.Color;

    /// <summary>Spins, swells, and has another colour.</summary>
    public void NewCup(Tint colour) => Run(NewCupCoroutine(colour));

    public void Spin(float duration, float degrees) => Restart(ref spin, Spinning(GetTottle(), duration, degrees));

    public void SetInteractive(bool value) => touchInput.SetInteractive(value);

    public void SetParticleRate(float value) => celebrationParticle.RateOverDistance = value;

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnPlainTouch += HandleTouch;
        attachPoint.OnItemAttached += HandleTottleAttached;
        attachPoint.OnItemDetached += HandleTottleDetached;
        foreach (var burst in spawnParticles) burst.Object.IsActive = false;
        SetParticleRate(0);
    }

    protected override void OnDestroyed()
    {
        touchInput.OnPlainTouch -= HandleTouch;
        attachPoint.OnItemAttached -= HandleTottleAttached;
        attachPoint.OnItemDetached -= HandleTottleDetached;
    }

    IEnumerator<Wait> FaceCamera()
    {
        while (true)
        {
            var offset = Camera.For(this).Transform.Position - Transform.Position;
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angle.LookRotation(offset with { Y = 0 }), Time.Delta * .5f);
            yield return Wait.Frame;
        }
    }

    void HandleTouch(PointerEvent? eventData, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.LongPressBegin)
        {
            // Only the one in front has nothing else to do: any other still comes there when the finger is lifted.
            eventData!.CanClick = !ride.IsActiveCup(this);
            spinCount = 2;
            combo?.Stop();
            Spin(SpinTime, spinDirection * 2 * Turn);
        }
        else if (type == MobbiTouchInputType.Tap) HandleTap();
    }

    void HandleTap()
    {
        Game.ResetTimeout();
        Game.PlayAudio(tapAudioId);
        if (ride.IsActiveCup(this))
        {
            if (!isSpinning) spinDirection = Chance.Happens(.5f) ? -1 : 1;
            int turns = spinCount;
            spinCount = IncreaseSpinCount();
            Spin(SpinTime, turns * Turn * spinDirection);
        }
        else
        {
            Spin(SpinTime, Chance.Range(1.5f, 3) * -Turn);
            ride.RotateToCup(this);
        }
    }

    int IncreaseSpinCount()
    {
        After(ref combo, ComboTime, () => (isSpinning, spinCount) = (false, 1));
        return isSpinning && spinCount > 2 ? 3 : ++spinCount;
    }

    IEnumerator<Wait> Spinning(TeacupTottle? rider, float duration, float degrees)
    {
        int count = spinCount;
        isSpinning = true;
        AutoFaceCamera = false;
        try
        {
            float start = Transform.LocalAngles.Y;
            if (rider is not null)
            {
                if (count >= 3) rider.Freak();
                else rider.Laugh();
                rider.PushExpression(count >= 3 ? HumanExpression.Surprised : HumanExpression.Laughing2, duration * .75f, true);
                rider.CanLookAround = false;
            }
            yield return Over(duration, progress => Transform.LocalAngles = new(0, start + degrees * progress, 0));
            if (rider is not null && GetTottle() == rider)
            {
                rider.PushExpression(count < 3 ? HumanExpression.Smiling : HumanExpression.Sick, duration * .75f, true);
                rider.SetTemporaryObjectOfInterest(Camera.For(this).Transform, 3, true);
                rider.CanLookAround = true;
            }
            isSpinning = false;
            spinCount = 1;
        }
        finally { AutoFaceCamera = Game is { IsActivePlace: true }; }
    }

    IEnumerator<Wait> NewCupCoroutine(Tint colour)
    {
        Game.PlayAudio(tapAudioId);
        Spin(SpinTime, Chance.Range(1.5f, 2.5f) * -Turn);
        bool isNew = false;
        yield return Over(.5f, progress =>
        {
            Transform.LocalScale = new(1 + .3f * MathF.Sin(MathF.PI * progress));
            if (isNew || progress <= .5f) return;
            isNew = true;
            SetColor(colour);
            foreach (var burst in spawnParticles)
            {
                burst.Object.IsActive = true;
                burst.Play();
            }
        });
        Transform.LocalScale = Vector3.One;
    }

    void HandleTottleAttached(IAttachable item, AttachPoint point)
    {
        if (item is not TeacupTottle figure) return;
        figure.OnPropHeld += HandleBalloonHeld;
        // Fingers that reach for a rider, or for the balloon, get the cup.
        figure.IsTouchable = figure.Require<MobbiTouchInput>().IsEnabled = false;
        if (figure.balloonHoldPoints.FirstOrDefault(static hand => hand.Attached is not null) is { Attached: { } balloon } hand)
            HandleBalloonHeld(figure, balloon, hand);
    }

    void HandleTottleDetached(IAttachable item, AttachPoint point)
    {
        if (item is not TeacupTottle figure) return;
        figure.OnPropHeld -= HandleBalloonHeld;
        figure.Require<MobbiTouchInput>().IsEnabled = true;
    }

    void HandleBalloonHeld(MobbiTottle holder, IAttachable item, AttachPoint point)
    {
        if (item is not BaseProp prop || prop.Get<Balloon>() is not { } balloon) return;
        var figure = (TeacupTottle)holder;
        prop.IsTouchable = prop.Require<MobbiTouchInput>().IsEnabled = false;
        if (Game.IsSettingUpOnboardLevel) return;
        if (!IsOfColour(balloon))
        {
            After(.75f, () => figure.ReleaseBalloon(true, prop));
            return;
        }
        Game.AddCorrectTottle(figure);
        if (Game.IsCelebrating) return;
        figure.WhenIdle(() => NextFrame(() => figure.Celebrate()));
        if (ride.IsActiveCup(this))
            After(1, () =>
            {
                if (!Game.IsCelebrating) ride.NextCup();
            });
    }
}

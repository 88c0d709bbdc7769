namespace Mobbi.ConstructionSite;

/// <summary>Lid of the crane's cabin.</summary>
public sealed class WreckingCraneCabin : Component
{
    /// <summary>Angle of the open cabin lid, in degrees.</summary>
    const float OpenAngle = 110;

    /// <summary>Maximum angle at which the released cabin lid snaps shut on its own, in degrees.</summary>
    const float SnapShutAngle = OpenAngle / 4;

    /// <summary>Rotation speed of the crane's cabin above which its lid closes, in degrees per second.</summary>
    const float MaxCabinSpeed = 100;

    public string openClip = "lid_open";
    public string closeClip = "lid_close";

    float velocity;
    bool isHeld;

    /// <summary>Whether the lid of the crane's cabin is closed or closing.</summary>
    public bool IsCabinClosed { get; private set; } = true;

    public float LidAngle
    {
        get;
        private set
        {
            field = Math.Clamp(value, 0, OpenAngle);
            Transform.LocalEulerAngles = new(field, 180, 0);
        }
    }

    /// <summary>Opens the lid of the crane's cabin.</summary>
    /// <param name="speed">Initial rotation speed of the lid, in degrees per second.</param>
    public void OpenCabin(float speed) => SetClosed(isClosed: false, speed);

    void SetClosed(bool isClosed, float speed)
    {
        if (isClosed != IsCabinClosed) Sound.Play(isClosed ? closeClip : openClip, Transform);
        IsCabinClosed = isClosed;
        velocity = speed;
        isHeld = false;
    }

    /// <summary>Closes the lid of the crane's cabin.</summary>
    /// <param name="speed">Initial rotation speed of the lid, in degrees per second.</param>
    public void CloseCabin(float speed) => SetClosed(isClosed: true, speed);

    /// <summary>Closes the lid if the crane's cabin is rotating too fast for an open lid.</summary>
    /// <param name="cabinSpeed">Rotation speed of the cabin, in degrees per second.</param>
    public void CloseIfTooFast(float cabinSpeed)
    {
        if (cabinSpeed > MaxCabinSpeed) CloseCabin(0);
    }

    /// <summary>Holds the lid of the crane's cabin at an angle in degrees until it is released, opened or closed.</summary>
    public void HoldLidAt(float angle)
    {
        isHeld = true;
        LidAngle = angle;
    }

    /// <summary>Releases the lid of the crane's cabin, which then opens or closes depending on its speed.</summary>
    /// <param name="lidSpeed">Rotation speed of the lid, in degrees per second.</param>
    /// <param name="cabinSpeed">Rotation speed of the cabin, in degrees per second. At high speed, the lid closes.</param>
    /// <param name="wasTap">Whether the lid was only tapped.</param>
    public void LetGo(float lidSpeed, float cabinSpeed, bool wasTap)
    {
        const float FastLidSpeed = 30;
        const float MaxOpeningCabinSpeed = 90;
        bool wasFlungShut = lidSpeed < -FastLidSpeed;
        bool wasFlungOpen = lidSpeed > FastLidSpeed;
        if (wasFlungShut || cabinSpeed > MaxCabinSpeed) CloseCabin(lidSpeed);
        else if ((wasFlungOpen || wasTap) && cabinSpeed >= MaxOpeningCabinSpeed) CloseCabin(0);
        else if (wasFlungOpen) OpenCabin(lidSpeed);
        else if (wasTap) SetClosed(!IsCabinClosed, speed: 0);
        else SetClosed(LidAngle <= SnapShutAngle, lidSpeed);
    }

    protected override void OnUpdate()
    {
        float targetAngle = IsCabinClosed ? 0 : OpenAngle;
        if (!isHeld && MathF.Abs(LidAngle - targetAngle) > .1f)
            LidAngle = Smooth.Damp(LidAngle, targetAngle, ref velocity, smoothTime: .15f);
    }
}

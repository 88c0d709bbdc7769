namespace Mobbi.ConstructionSite;

/// <summary>The lid of the crane's cabin, on its hinge.</summary>
public sealed class WreckingCraneCabin : Component
{
    /// <summary>Degrees. Let go beyond a quarter of that, it opens by itself.</summary>
    const float OpenAngle = 110;

    public string openClip = "lid_open";
    public string closeClip = "lid_close";

    float velocity;
    bool isHeld;

    /// <summary>Shut, or on its way there.</summary>
    public bool IsCabinClosed { get; private set; } = true;

    public float LidAngle
    {
        get;
        private set
        {
            field = Math.Clamp(value, 0, OpenAngle);
            Transform.LocalAngles = new(field, 180, 0);
        }
    }

    public void OpenCabin(float speed) => Send(closed: false, speed);

    public void CloseCabin(float speed) => Send(closed: true, speed);

    /// <summary>A finger has it there, until it is opened, shut or let go.</summary>
    public void HoldLidAt(float angle)
    {
        isHeld = true;
        LidAngle = angle;
    }

    /// <param name="speed">Of the lid, in degrees a second.</param>
    /// <param name="cabinSpeed">A cabin that whirls shuts it.</param>
    public void LetGo(float speed, float cabinSpeed, bool wasBrief)
    {
        if (cabinSpeed > 100 || speed < -30) CloseCabin(speed);
        else if ((speed > 30 || wasBrief) && cabinSpeed >= 90) CloseCabin(0);
        else if (speed > 30) OpenCabin(speed);
        else if (wasBrief) Send(!IsCabinClosed, 0);
        else Send(LidAngle <= OpenAngle / 4, speed);
    }

    protected override void OnUpdate()
    {
        float goal = IsCabinClosed ? 0 : OpenAngle;
        if (!isHeld && MathF.Abs(LidAngle - goal) > .1f) LidAngle = Smooth.Damp(LidAngle, goal, ref velocity, .15f);
    }

    void Send(bool closed, float speed)
    {
        if (closed != IsCabinClosed) Sound.Play(closed ? closeClip : openClip, Transform);
        IsCabinClosed = closed;
        velocity = speed;
        isHeld = false;
    }
}

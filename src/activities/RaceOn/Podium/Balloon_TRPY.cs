namespace Mobbi.RacingCars;

/// <summary>
/// A party balloon. Tied to its bunch it sways on its string and is pushed by the others; loose, it rises, and a tap may pop it.
/// </summary>
public sealed class Balloon_TRPY : Balloon
{
    const float PopChance = .3f;
    const float StartSize = .4f;
    const float InflateSeconds = 1;
    const float PopHeight = .4f;
    const float PaleAmount = .66f;
    const float UntiedStringLength = .7f;

    // Upwards, while it is tied.
    static readonly Vector3 lift = new(0, 2, 0);

    /// <summary>A template: bits of its skin.</summary>
    public ParticleSystem popPSystem = null!;

    /// <summary>Its string, in the world.</summary>
    public LineRenderer cord = null!;

    /// <summary>How far it may rise above its bunch.</summary>
    public float stringLength = 1.8f;

    Tint colour = Tint.White;
    DistanceJoint? tether;

    public BaseProp Prop { get; private set; } = null!;

    public PhysicsBody RBody { get; private set; } = null!;

    public bool IsTied => tether is not null;

    /// <summary>Grows to its full size.</summary>
    public void Inflate()
    {
        Transform.LocalScale = new(StartSize);
        Transform.ScaleTo(1, InflateSeconds);
    }

    public new void SetColor(Tint color)
    {
        colour = color;
        base.SetColor(color);
    }

    public void Tie(PhysicsBody to)
    {
        RBody.IsDynamic = true;
        tether = Object.Add<DistanceJoint>(joint =>
        {
            joint.ConnectedBody = to;
            joint.MinDistance = 0;
            joint.MaxDistance = stringLength;
        });
    }

    public void Untie()
    {
        tether?.Remove();
        tether = null;
        RBody.IsDynamic = false;
    }

    public void Pop()
    {
        Prop.Detach();
        Sound.Restart(SFX.rcrs_balloon_pop, Transform);
        var puff = popPSystem.Object.Copy(null, Transform.Position + new Vector3(0, PopHeight, 0), Transform.Rotation)
            .Require<ParticleSystem>();
        puff.StartColours = [colour, Vector4.Lerp(colour, Vector4.One, PaleAmount)];
        puff.Object.IsActive = true;
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Prop = this.Require<BaseProp>();
        RBody = this.Require<PhysicsBody>();
        RBody.UsesGravity = false;
        Prop.OnTap += HandleTap;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Prop.OnTap -= HandleTap;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var knot = Transform.Position;
        var end = tether?.ConnectedBody?.Transform.Position ?? knot - new Vector3(0, UntiedStringLength, 0);
        cord.Count = 3;
        cord[0] = knot;
        cord[1] = Vector3.Lerp(knot, end, .5f) + new Vector3(.06f * MathF.Sin(2 * (float)Time.Now + knot.X), 0, 0);
        cord[2] = end;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsTied) return;
        RBody.AddForce(lift);
        RBody.Velocity = Vector3.Lerp(RBody.Velocity, default, Math.Clamp(Time.Delta, 0, 1));
    }

    void HandleTap(ITouchable touchable)
    {
        anim?.SetTrigger("Tap");
        PlaySoundOnTransform(SFX.rcrs_balloon_on_tap, Transform);
        if (Chance.Value <= PopChance && !IsTied) Pop();
    }
}

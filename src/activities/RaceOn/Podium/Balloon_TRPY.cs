namespace Mobbi.RacingCars;

/// <summary>
/// Party balloon. While tied to a bunch, it sways on its string and collides with the other balloons. A free balloon rises, and may pop
/// when tapped.
/// </summary>
public sealed class Balloon_TRPY : Balloon
{
    const float PopChance = .3f;
    const float StartSize = .4f;
    const float InflateSeconds = 1;

    /// <summary>Height of the pop effect above the balloon's origin, in units.</summary>
    const float PopHeight = .4f;

    const float PaleAmount = .66f;
    const float UntiedStringLength = .7f;

    // Upward force on a balloon that is tied to a bunch.
    static readonly Vector3 lift = new(0, 2, 0);

    /// <summary>Prefab of the particle effect for the popping balloon.</summary>
    public ParticleSystem popPSystem = null!;

    /// <summary>Line renderer for the balloon's string, in world space.</summary>
    public LineRenderer cord = null!;

    /// <summary>Length of the string: the maximum distance between the balloon and the body that it is tied to, in units.</summary>
    public float stringLength = 1.8f;

    DistanceJoint? tether;

    public BaseProp Prop { get; private set; } = null!;

    public PhysicsBody RBody { get; private set; } = null!;

    public bool IsTied => tether is not null;

    /// <summary>Plays the animation of the balloon inflating to its full size.</summary>
    public void Inflate()
    {
        Transform.LocalScale = new(StartSize);
        Transform.ScaleTo(1, InflateSeconds);
    }

    public void TieTo(PhysicsBody anchor)
    {
        RBody.IsDynamic = true;
        tether = Object.Add<DistanceJoint>(joint =>
        {
            joint.ConnectedBody = anchor;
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
        var effectPosition = Transform.Position + new Vector3(0, PopHeight, 0);
        var effect = popPSystem.Object.Copy(parent: null, effectPosition, Transform.Rotation).Require<ParticleSystem>();
        var colour = GetColor();
        effect.StartColourChoices = [colour, Vector4.Lerp(colour, Vector4.One, PaleAmount)];
        effect.Object.IsActive = true;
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
        float sway = .06f * MathF.Sin(2 * (float)Time.Now + knot.X);
        cord.Count = 3;
        cord[0] = knot;
        cord[1] = Vector3.Lerp(knot, end, .5f) + new Vector3(sway, 0, 0);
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
        if (GameRandom.NextValue <= PopChance && !IsTied) Pop();
    }
}

using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Bounces audibly; whoever is hit has to laugh. A tap makes it hop, and thrown out of the picture it drops in again.</summary>
public sealed class BallGame : Component
{
    const float Audible = 1.5f, Hop = 6;

    // Seconds out of sight, and where it comes back.
    const float Patience = 1.2f, Sky = 9, Side = 6;

    float missed;

    protected override void OnStarted()
    {
        this.Get<Mobbi.Props.Physics>()!.OnCollide += Bounce;
        this.Get<Mobbi.Props.BaseProp>()!.OnTap += _ =>
        {
            this.Get<Body>()!.Velocity = new(Chance.Between(-2, 2f), Hop, 0);
            Sound.Play("sfx_hh_ball_bounce", Transform);
        };
    }

    protected override void OnUpdate()
    {
        bool isLost = !this.Get<Renderer>()!.IsVisible && !this.Get<Mobbi.Props.BaseProp>()!.IsDragging;
        missed = isLost ? missed + Time.Delta : 0;
        if (missed < Patience) return;
        missed = 0;
        Transform.Position = new(Chance.Between(-Side, Side), Sky, Transform.Position.Z);
        this.Get<Body>()!.Velocity = Vector3.Zero;
    }

    void Bounce(Contact contact)
    {
        if (contact.Speed < Audible) return;
        Sound.Play("sfx_hh_ball_bounce", Transform);
        if (contact.Other.Get<MobbiTottle>() is { IsIdle: true } figure) figure.Laugh();
    }
}

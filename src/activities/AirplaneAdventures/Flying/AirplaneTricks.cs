using Toybox.Toys.Effects;
using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>What the plane does for show: it rocks, rolls, puffs and draws a rainbow.</summary>
public sealed class AirplaneTricks : Component
{
    const int RockingLayer = 1;

    public Airplane airplane = null!;
    public Animator animator = null!;
    public RainbowTrail rainbow = null!;
    public Transform exhaust = null!;
    public SceneObject puffParticle = null!, fartParticle = null!;

    double trickEnds;
    bool isRocking;

    public bool RainbowEnabled => rainbow.IsShown;

    public bool IsIdle => animator.IsInState("Idle");

    FH_SceneController Game => airplane.game;

    public void SetRandomAnimationSpeed() =>
        animator.SetFloat("speed", airplane.PlaneSpeed / (airplane.IsInAir && !airplane.IsLanding ? 34 : 15) * Chance.Between(.8f, 1.2f));

    public void Rock(bool rocks)
    {
        if (rocks && !isRocking) SetRandomAnimationSpeed();
        isRocking = rocks;
    }

    public void BarrelRoll() => Perform("BarrelRoll");

    /// <summary>The rocking rests for the two seconds that a trick takes.</summary>
    public void Perform(string trick)
    {
        trickEnds = Time.Now + 2;
        Game.Pilot?.ResetNeckRotations();
        animator.SetTrigger(trick);
        Game.PlayAudio(AudioId.plane_engine_swoop);
    }

    public void RainbowTrail()
    {
        Game.Pilot?.ResetNeckRotations();
        rainbow.Play(.6f, 1, .9f, extent: 1);
        Game.PlayAudio(AudioId.Rainbow);
    }

    public void SpawnPuffCloud()
    {
        bool isRude = Chance.Value < .2f;
        if (isRude) Game.Pilot?.Laugh();
        else Game.Pilot?.Cheer();
        (isRude ? fartParticle : puffParticle).Copy(exhaust, exhaust.Position, isActive: true);
        Game.PlayAudio(isRude ? AudioId.plane_smoke_fart : AudioId.CloudPuff);
    }

    protected override void OnCreated() => animator.EventReached += _ => SetRandomAnimationSpeed();

    protected override void OnUpdate() =>
        animator.SetLayerWeight(RockingLayer,
            animator.GetLayerWeight(RockingLayer).MoveToward(isRocking && Time.Now >= trickEnds ? 1 : 0, 4 * Time.Delta));
}

using Toybox.Toys.Effects;
using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Plays the plane's aerobatic tricks and effects: rolls, loops, puffs of smoke and rainbow trails.</summary>
public sealed class AirplaneTricks : Component
{
    const int RockingLayer = 1;
    const float TrickSeconds = 2;
    const float FartChance = .2f;

    // Speeds of the plane at which its animations play at normal speed, in the air and on the ground.
    const float FlyingTopSpeed = 34;
    const float TaxiingTopSpeed = 15;

    public Airplane airplane = null!;
    public Animator animator = null!;
    public RainbowTrail rainbow = null!;
    public Transform exhaust = null!;
    public SceneObject puffParticle = null!;
    public SceneObject fartParticle = null!;

    double trickEndsAt;
    bool isRocking;

    public bool IsRainbowShown => rainbow.IsShown;

    public bool IsIdle => animator.IsInState("Idle");

    FH_SceneController Game => airplane.game;

    public void SetRandomAnimationSpeed()
    {
        float topSpeed = airplane.IsInAir && !airplane.IsLanding ? FlyingTopSpeed : TaxiingTopSpeed;
        animator.SetFloat("speed", airplane.PlaneSpeed / topSpeed * GameRandom.Range(.8f, 1.2f));
    }

    public void SetRockingEnabled(bool isOn)
    {
        if (isOn && !isRocking) SetRandomAnimationSpeed();
        isRocking = isOn;
    }

    public void CelebrateSelection() => animator.SetTrigger("Select");

    public void PlayBarrelRoll() => PlayTrick("BarrelRoll");

    /// <summary>Plays the animation of an aerobatic trick.</summary>
    /// <param name="trick">Animator trigger of the trick, such as "Loop".</param>
    public void PlayTrick(string trick)
    {
        trickEndsAt = Time.Now + TrickSeconds;
        Game.Pilot?.ResetNeckRotations();
        animator.SetTrigger(trick);
        Game.PlayAudio(AudioId.plane_engine_swoop);
    }

    public void ShowRainbowTrail()
    {
        Game.Pilot?.ResetNeckRotations();
        rainbow.Play(growSeconds: .6f, holdSeconds: 1, shrinkSeconds: .9f, extent: 1);
        Game.PlayAudio(AudioId.Rainbow);
    }

    public void SpawnPuffCloud()
    {
        bool isFart = GameRandom.NextValue < FartChance;
        if (isFart)
        {
            Game.Pilot?.Laugh();
            Puff(fartParticle, AudioId.plane_smoke_fart);
        }
        else
        {
            Game.Pilot?.Cheer();
            Puff(puffParticle, AudioId.CloudPuff);
        }

        void Puff(SceneObject particle, AudioId sound)
        {
            particle.Copy(exhaust, exhaust.Position, isActive: true);
            Game.PlayAudio(sound);
        }
    }

    protected override void OnCreated() => animator.EventReached += _ => SetRandomAnimationSpeed();

    protected override void OnUpdate()
    {
        float weight = isRocking && Time.Now >= trickEndsAt ? 1 : 0;
        animator.SetLayerWeight(RockingLayer, animator.GetLayerWeight(RockingLayer).MoveToward(weight, 4 * Time.Delta));
    }
}

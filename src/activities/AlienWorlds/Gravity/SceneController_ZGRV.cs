using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>One place in four worlds: a button decides how much everything weighs.</summary>
public sealed class SceneController_ZGRV : AbstractSceneController<SceneController_ZGRV>
{
    /// <summary>In the order of <see cref="GravityState"/>: how fast things fall, and what the air sounds like.</summary>
    static readonly (float Fall, string Air)[] worlds =
    [
        (-60, SFX.spsh_ambience_planet_02_loop), (-2.2f, SFX.spsh_ambience_planet_03_loop), (0, SFX.spsh_ambience_planet_04_loop),
        (-20, SFX.spsh_ambience_planet_05_loop),
    ];

    public SceneObject gravitySelectionCanvas = null!;
    public GravitySelectionPanelGroup panel = null!;
    public GravityPropController gravityPropController = null!;
    public GravityBackgroundManager backgrounds = null!;
    public TottleOrbitalBehaviour[] astronauts = [];

    /// <summary>What each button of the panel stands for.</summary>
    public GravityState[] choices = [];

    public GravityState Gravity { get; private set; } = GravityState.Zero;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        gravitySelectionCanvas.IsActive = true;
        panel.Show(Array.IndexOf(choices, Gravity));
        PlayAmbience();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        gravitySelectionCanvas.IsActive = false;
        StopEnviromentAtmosphereSFX();
    }

    public override void HandleTimeOut()
    {
        panel.HandleTimeout();
        ResetTimeout();
    }

    /// <summary>Everything weighs as much as it does there.</summary>
    public void Choose(int button)
    {
        ResetTimeout();
        Gravity = choices[button];
        panel.HandleButtonClick(button);
        Sound.PlayIfIdle(SFX.spsh_planet_change);
        PlayAmbience();
        SubSceneSession.Of(this).Gravity = new(0, worlds[(int)Gravity].Fall, 0);
        backgrounds.UpdateBackgrounds(Gravity);
        gravityPropController.UpdateGravity(Gravity);
        foreach (var astronaut in astronauts) astronaut.SetGravity(Gravity);
        if (Gravity == GravityState.Heavy) gravityPropController.TriggerHeavyGravityopFall();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SubSceneSession.Of(this).Gravity = default;
        foreach (var prop in gravityPropController.gravityProps) prop.OnPropReachGround += _ => HandleHeavyImpact();
        foreach (var astronaut in astronauts) astronaut.OnFigHeavyFall += HandleHeavyImpact;
    }

    // Whoever stands about there is thrown off his feet.
    void HandleHeavyImpact()
    {
        if (Gravity != GravityState.Heavy) return;
        backgrounds.WobbleWorldWhenPropTouchTheGround();
        foreach (var astronaut in astronauts) astronaut.Require<AstronautTottle>().Fall();
    }

    void PlayAmbience()
    {
        StopEnviromentAtmosphereSFX();
        Sound.PlayIfIdle(worlds[(int)Gravity].Air);
    }

    void StopEnviromentAtmosphereSFX()
    {
        foreach (var world in worlds) Sound.Stop(world.Air);
    }
}

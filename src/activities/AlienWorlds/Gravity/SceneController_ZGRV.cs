using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Controller of the gravity sub-scene. The player chooses a world, whose gravity affects all props and astronauts.</summary>
public sealed class SceneController_ZGRV : AbstractSceneController<SceneController_ZGRV>
{
    /// <summary>Vertical acceleration of each world, in units per second squared, and the name of its ambient sound.</summary>
    static readonly Dictionary<GravityState, (float Acceleration, string Ambience)> worlds = new()
    {
        [GravityState.Heavy] = (-60, SFX.spsh_ambience_planet_02_loop),
        [GravityState.Low] = (-2.2f, SFX.spsh_ambience_planet_03_loop),
        [GravityState.Zero] = (0, SFX.spsh_ambience_planet_04_loop),
        [GravityState.Normal] = (-20, SFX.spsh_ambience_planet_05_loop),
    };

    public SceneObject gravitySelectionCanvas = null!;
    public GravitySelectionPanelGroup panel = null!;
    public GravityPropController gravityPropController = null!;
    public GravityBackgroundManager backgrounds = null!;
    public TottleOrbitalBehaviour[] astronauts = [];

    /// <summary>Gravity of the worlds on the selection panel, in the order of the buttons.</summary>
    public GravityState[] choices = [];

    /// <summary>Gravity of the current world.</summary>
    public GravityState Gravity { get; private set; } = GravityState.Zero;

    protected override void OnStarted()
    {
        base.OnStarted();
        SubSceneSession.FindFor(this).Gravity = default;
        foreach (var prop in gravityPropController.gravityProps) prop.OnPropReachGround += _ => HandleHeavyImpact();
        foreach (var astronaut in astronauts) astronaut.OnFigHeavyFall += HandleHeavyImpact;
    }

    // Shakes the ground and makes the astronauts fall over. Called when an object lands in the world with high gravity.
    void HandleHeavyImpact()
    {
        if (Gravity != GravityState.Heavy) return;
        backgrounds.WobbleWorldWhenPropTouchTheGround();
        foreach (var astronaut in astronauts) astronaut.Require<AstronautTottle>().Fall();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        gravitySelectionCanvas.IsActive = true;
        panel.Show(Array.IndexOf(choices, Gravity));
        PlayAmbience();
    }

    void PlayAmbience()
    {
        StopEnviromentAtmosphereSFX();
        Sound.PlayIfIdle(worlds[Gravity].Ambience);
    }

    void StopEnviromentAtmosphereSFX()
    {
        foreach (var world in worlds.Values) Sound.Stop(world.Ambience);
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

    /// <summary>Switches to another world. Called when the player presses a world button.</summary>
    /// <param name="button">Index of the pressed button in <see cref="choices"/>.</param>
    public void SelectGravity(int button)
    {
        ResetTimeout();
        Gravity = choices[button];
        panel.HandleButtonClick(button);
        Sound.PlayIfIdle(SFX.spsh_planet_change);
        PlayAmbience();
        SubSceneSession.FindFor(this).Gravity = new(0, worlds[Gravity].Acceleration, 0);
        backgrounds.UpdateBackgrounds(Gravity);
        gravityPropController.UpdateGravity(Gravity);
        foreach (var astronaut in astronauts) astronaut.SetGravity(Gravity);
        if (Gravity == GravityState.Heavy) gravityPropController.TriggerHeavyGravityopFall();
    }
}

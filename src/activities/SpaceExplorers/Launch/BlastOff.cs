namespace Mobbi.SpaceExplorers;

/// <summary>
/// Launch sequence of the shuttle, from engine start to space. The steam builds up during the countdown. During the ascent, the camera
/// follows the shuttle, and the lighting fades from day to night.
/// </summary>
public sealed class BlastOff : Component
{
    enum LaunchPhase { BeforeCountdown, EnginesRunning, Ascending }

    /// <summary>World-space y coordinate at which the shuttle's ascent ends.</summary>
    const float AscentEndY = 90;

    /// <summary>Maximum height that the camera rises with the ascending shuttle, in units above its default position.</summary>
    const float CameraRise = 75;

    /// <summary>Height above the ground at which the shuttle stops emitting steam, in units.</summary>
    const float MaxSteamHeight = 14;

    /// <summary>Half the length of the shuttle, including its flame, in units.</summary>
    const float HalfLength = 3.6f;

    /// <summary>Duration of each stage of the engine start, in seconds.</summary>
    const float EngineDelay = 1;

    const float RiseTime = 5;

    static readonly SteamRates noSteam = default;
    static readonly SteamRates steamBeforeCountdown = new(Below: 1, Sideways: 0, Front: 0);
    static readonly SteamRates steamOfAscent = new(Below: 6, Sideways: 3, Front: 6);

    /// <summary>Steam emission rates for each stage of the engine start.</summary>
    static readonly SteamRates[] engineStages = [new(1, 1, 1), new(1, 2, 3), new(2, 2, 5), new(2, 3, 5), new(3, 2, 6)];

    public BO_SceneController game = null!;
    public LightingZone lightingZone = null!;

    internal AscentLighting lighting = null!;
    internal ShuttleSteam steam = null!;

    Vector3 steamStartPosition;
    Coroutine? shaking;
    Coroutine? steamBurst;
    LaunchPhase phase;
    bool isWobblingShuttle;

    /// <summary>Whether the shuttle's engines are running, from the start of the countdown on.</summary>
    public bool AreEnginesRunning => phase >= LaunchPhase.EnginesRunning;

    bool IsShuttleOnScreen =>
        Camera.GetCameraOf(this).GetTopEdge(ShuttleParent.Position, HalfLength).Y > ShuttleParent.Position.Y;

    Transform ShuttleParent => game.shuttleParent;

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    protected override void OnCreated() => steamStartPosition = Transform.Position;

    /// <summary>Resets the launch sequence, with its steam, camera and lighting.</summary>
    public void SetUp()
    {
        ResetLaunch();
        isWobblingShuttle = false;
        phase = LaunchPhase.BeforeCountdown;
        Transform.Position = steamStartPosition;
        SceneCamera.Pose = SceneCamera.DefaultPose;
        lightingZone.Lighting = lighting.Day;
    }

    /// <summary>Stops the shuttle's steam and engine sound.</summary>
    public void ResetLaunch()
    {
        StopCoroutines();
        Sound.RaiseEvent("Shuttle_Engine_Loop_Stop", game.spaceShuttle.Transform);
        steam.Emit(noSteam);
        steam.SetFalling(false);
        game.spaceShuttle.IsInteractive = true;
    }

    /// <summary>Starts a light emission of steam, with a hiss every few seconds until the engines start.</summary>
    public void StartSteam()
    {
        steam.Emit(steamBeforeCountdown);
        RunCoroutine(PlayHissUntilLaunch());
    }

    IEnumerator<Wait> PlayHissUntilLaunch()
    {
        const float HissInterval = 2;
        while (!AreEnginesRunning)
        {
            Sound.RaiseEvent("Shuttle_Smoke_Multi", game.spaceShuttle.Transform);
            yield return Wait.Seconds(HissInterval);
        }
    }

    /// <summary>Starts the shuttle's engines. Called when the countdown begins.</summary>
    public void AnimateEngineParticles()
    {
        phase = LaunchPhase.EnginesRunning;
        Sound.RaiseEvent("Shuttle_Engine_Loop_Play", game.spaceShuttle.Transform);
        Restart(ref shaking, ShakeShuttle());
        RunCoroutine(IncreaseSteam());
    }

    IEnumerator<Wait> ShakeShuttle()
    {
        while (phase != LaunchPhase.Ascending && !isWobblingShuttle)
        {
            var randomRotation = Angle.Euler(GameRandom.Range(-.5f, .5f), GameRandom.Range(-.3f, .3f), GameRandom.Range(-.5f, .5f));
            ShuttleParent.Rotation = game.plintPlacement.Rotation * randomRotation;
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> IncreaseSteam()
    {
        foreach (var rates in engineStages)
        {
            steam.Emit(rates);
            yield return Wait.Seconds(EngineDelay);
        }
    }

    /// <summary>Makes the shuttle lift off. Called when the player presses the launch button.</summary>
    public void InitBlastOffSequence()
    {
        game.spaceShuttle.IsInteractive = false;
        game.ResetTimeout();
        RunCoroutine(LiftShuttle());
    }

    IEnumerator<Wait> LiftShuttle()
    {
        const float IgnitionDelay = .5f;
        steamBurst?.Stop();
        steam.Emit(steamOfAscent);
        steam.SetFalling(true);
        Sound.RaiseEvent("Shuttle_Burst_FX", game.spaceShuttle.Transform);
        float startY = ShuttleParent.Position.Y;
        ShuttleParent.MoveTo(RiseTime, y: AscentEndY).WithEase(Ease.InOutCubic).While(() => game.IsActiveScene);
        yield return Wait.Seconds(IgnitionDelay);
        game.spaceShuttle.ShowFire();
        phase = LaunchPhase.Ascending;
        yield return Wait.For(FollowShuttle(startY));

        // The view moves on as soon as the shuttle has left the screen, which would otherwise be empty.
        while (IsShuttleOnScreen) yield return Wait.NextFrame;
        SubSceneSession.FindFor(this).GoToNeighbour(direction: 1);
    }

    /// <summary>Makes the camera, the lighting and the steam follow the ascending shuttle, up to the camera's maximum height.</summary>
    /// <param name="startY">World-space y coordinate of the shuttle before lift-off.</param>
    IEnumerator<Wait> FollowShuttle(float startY)
    {
        const float CatchUpSeconds = .5f;
        var groundPose = SceneCamera.DefaultPose;
        float height = 0;
        float cameraWeight = 0;
        while (height < CameraRise)
        {
            height = MathF.Min(ShuttleParent.Position.Y - startY, CameraRise);
            // The camera catches up smoothly, because the shuttle is already moving.
            SceneCamera.Pose = groundPose.Moved(y: height * cameraWeight);
            lightingZone.Lighting = lighting.GetAt(height / CameraRise);
            MoveSteam(height);
            yield return Wait.NextFrame;
            cameraWeight = MathF.Min(cameraWeight + Time.Delta / CatchUpSeconds, 1);
        }
    }

    /// <summary>Moves the steam up with the shuttle, and stops it at <see cref="MaxSteamHeight"/>.</summary>
    /// <param name="height">Height of the shuttle above the launch pad, in units.</param>
    void MoveSteam(float height)
    {
        if (height < MaxSteamHeight) Transform.Position = steamStartPosition + new Vector3(0, height, 0);
        else steam.Emit(noSteam);
    }

    /// <summary>Makes the shuttle wobble or emit a burst of steam, chosen at random, when tapped while the engines are running.</summary>
    public void PlayRandomShuttleReaction()
    {
        const float BurstChance = .7f;
        bool isBurst = GameRandom.NextValue <= BurstChance;
        if (isBurst && steamBurst is not { IsRunning: true }) Restart(ref steamBurst, EmitSteamBurst());
        if (!isBurst && !isWobblingShuttle) RunCoroutine(Wobble());
    }

    IEnumerator<Wait> EmitSteamBurst()
    {
        // Cooldown after a burst of steam, during which a tap cannot start another one, in seconds.
        const float TapCooldown = 1.5f;
        float burstRate = GameRandom.Range(10, 30);
        Sound.RaiseEvent("Shuttle_Smoke_Multi", game.spaceShuttle.Transform);
        yield return Wait.For(steam.Burst(burstRate));
        yield return Wait.Seconds(TapCooldown);
    }

    IEnumerator<Wait> Wobble()
    {
        isWobblingShuttle = true;
        Sound.RaiseEvent("Shuttle_Crew_Shocked", game.spaceShuttle.Transform);
        yield return Wait.For(ShuttleParent.PunchRotation(new(2, 0, 6), seconds: 2, vibrato: 7, elasticity: 1));
        isWobblingShuttle = false;
        if (phase == LaunchPhase.Ascending) yield break;
        ShuttleParent.Rotation = game.plintPlacement.Rotation;
        Restart(ref shaking, ShakeShuttle());
    }
}

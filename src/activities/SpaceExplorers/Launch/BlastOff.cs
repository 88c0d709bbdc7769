namespace Mobbi.SpaceExplorers;

/// <summary>
/// From the first tremble of the engines until the shuttle is among the stars. The dust grows from second to second, and the camera and the
/// light of the sky go along with the shuttle.
/// </summary>
public sealed class BlastOff : Component
{
    /// <summary>The shuttle rises so high, and the camera so far after it.⧉2</summary>
    const float Top = 90;
    const float CameraRise = 75;

    /// <summary>Higher up there is no steam.</summary>
    const float MaxSteamHeight = 14;

    /// <summary>Of the shuttle with its flame.</summary>
    const float HalfLength = 3.6f;

    const float SteamGravity = -.02f;

    const float EngineDelay = 1;
    const float RiseTime = 5;

    // Particles a second: straight, aside and to the front.
    static readonly (float Default, float Sideways, float Front)[] stages = [(1, 1, 1), (1, 2, 3), (2, 2, 5), (2, 3, 5), (3, 2, 6)];

    public BO_SceneController game = null!;
    public LightingZone stage = null!;

    /// <summary>The light on the ground, high above the clouds, and where the shuttle goes.⧉3</summary>
    public LightingPreset day = null!;
    public LightingPreset aboveClouds = null!;
    public LightingPreset night = null!;

    public List<ParticleSystem> defaultDustParticles = [];
    public List<ParticleSystem> sidewaysDustParticles = [];
    public List<ParticleSystem> frontDustParticles = [];

    readonly List<ParticleSystem> allDustParticles = [];
    Vector3 dustHome;
    Coroutine? shaking;
    bool hasLaunched;
    bool isWobblingShuttle;
    bool isAnimatingRandomBurst;

    /// <summary>The engines run: the countdown has begun.</summary>
    public bool HasCalledLaunch { get; private set; }

    Transform Carrier => game.shuttleParent;

    SubSceneCamera Camera => SubSceneSession.Of(this).Camera;

    /// <summary>All is quiet, on the ground.</summary>
    public void SetUp()
    {
        TearDown();
        isAnimatingRandomBurst = false;
        isWobblingShuttle = false;
        HasCalledLaunch = false;
        hasLaunched = false;
        Transform.Position = dustHome;
        Camera.Pose = Camera.DefaultPose;
        stage.Lighting = day;
    }

    public void TearDown()
    {
        StopCoroutines();
        Sound.Fire("Shuttle_Engine_Loop_Stop", game.spaceShuttle.Transform);
        SetAmounts(0, 0, 0);
        SetGravity(SteamGravity);
        game.spaceShuttle.IsInteractive = true;
    }

    /// <summary>A little steam, until the engines start.</summary>
    public void Steam()
    {
        SetAmounts(1, 0, 0);
        Run(Hiss());
    }

    public void AnimateEngineParticles()
    {
        HasCalledLaunch = true;
        Sound.Fire("Shuttle_Engine_Loop_Play", game.spaceShuttle.Transform);
        Restart(ref shaking, Tremble());
        Run(RunUp());
    }

    /// <summary>The child has pressed the button.</summary>
    public void InitBlastOffSequence()
    {
        game.spaceShuttle.IsInteractive = false;
        game.ResetTimeout();
        Run(Rise());
    }

    /// <summary>What the shuttle does when it is tapped while the engines run.</summary>
    public void RandomShuttleReaction()
    {
        if (Chance.Value <= .7f)
        {
            if (!isAnimatingRandomBurst) Run(Burst());
        }
        else if (!isWobblingShuttle) Run(Wobble());
    }

    protected override void OnCreated()
    {
        dustHome = Transform.Position;
        allDustParticles.AddRange([.. defaultDustParticles, .. sidewaysDustParticles, .. frontDustParticles]);
    }

    IEnumerator<Wait> Hiss()
    {
        while (!HasCalledLaunch)
        {
            Sound.Fire("Shuttle_Smoke_Multi", game.spaceShuttle.Transform);
            yield return Wait.Seconds(2);
        }
    }

    IEnumerator<Wait> RunUp()
    {
        foreach (var (straight, sideways, front) in stages)
        {
            SetAmounts(straight, sideways, front);
            yield return Wait.Seconds(EngineDelay);
        }
    }

    IEnumerator<Wait> Tremble()
    {
        while (!hasLaunched && !isWobblingShuttle)
        {
            var askew = Angle.Euler(Chance.Range(-.5f, .5f), Chance.Range(-.3f, .3f), Chance.Range(-.5f, .5f));
            Carrier.Rotation = game.plintPlacement.Rotation * askew;
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Burst()
    {
        isAnimatingRandomBurst = true;
        float[] rates = [.. allDustParticles.Select(static dust => dust.Rate)];
        float amount = Chance.Range(10, 30);
        Sound.Fire("Shuttle_Smoke_Multi", game.spaceShuttle.Transform);
        foreach (var dust in allDustParticles) dust.Rate = amount;
        yield return Wait.Seconds(1);
        for (int i = 0; i < rates.Length; i++) allDustParticles[i].Rate = rates[i];
        yield return Wait.Seconds(1.5f);
        isAnimatingRandomBurst = false;
    }

    IEnumerator<Wait> Wobble()
    {
        isWobblingShuttle = true;
        Sound.Fire("Shuttle_Crew_Shocked", game.spaceShuttle.Transform);
        yield return Wait.For(Carrier.PunchRotation(new(2, 0, 6), 2, 7, 1));
        isWobblingShuttle = false;
        if (hasLaunched) yield break;
        Carrier.Rotation = game.plintPlacement.Rotation;
        Restart(ref shaking, Tremble());
    }

    IEnumerator<Wait> Rise()
    {
        SetAmounts(6, 3, 6);
        // Now it falls off the shuttle.
        SetGravity(.2f);
        Sound.Fire("Shuttle_Burst_FX", game.spaceShuttle.Transform);
        float ground = Carrier.Position.Y;
        Carrier.MoveTo(RiseTime, y: Top).Eased(Ease.InOutCubic).While(() => game.IsActiveScene);
        yield return Wait.Seconds(.5f);
        game.spaceShuttle.ShowFire();
        hasLaunched = true;
        var rest = Camera.DefaultPose;
        for (float follow = 0, height = 0; height < CameraRise; follow = MathF.Min(follow + 2 * Time.Delta, 1))
        {
            height = MathF.Min(Carrier.Position.Y - ground, CameraRise);
            Camera.Pose = rest.Moved(y: height * follow);
            float up = height / CameraRise;
            stage.Lighting = up < .3f ? day.Mix(aboveClouds, up / .3f) : aboveClouds.Mix(night, MathF.Min((up - .3f) / .5f, 1));
            if (height < MaxSteamHeight) Transform.Position = dustHome + new Vector3(0, height, 0);
            else SetAmounts(0, 0, 0);
            yield return Wait.Frame;
        }
        // The child goes after it at once: nobody likes an empty sky.
        while (Toybox.Camera.For(this).TopEdge(Carrier.Position, HalfLength).Y > Carrier.Position.Y) yield return Wait.Frame;
        SubSceneSession.Of(this).GoToNeighbour();
    }

    void SetGravity(float gravity)
    {
        foreach (var dust in defaultDustParticles) dust.Gravity = gravity;
    }

    void SetAmounts(float straight, float sideways, float front)
    {
        Set(defaultDustParticles, straight);
        Set(sidewaysDustParticles, sideways);
        Set(frontDustParticles, front);

        static void Set(List<ParticleSystem> dust, float amount)
        {
            foreach (var system in dust) system.Rate = amount;
        }
    }
}

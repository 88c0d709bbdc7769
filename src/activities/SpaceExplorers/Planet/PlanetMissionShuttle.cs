namespace Mobbi.SpaceExplorers;

/// <summary>
/// Shuttle hovering above the planet. When tapped, it opens its doors and lets the crew out. A tap on its tail makes the exhaust fart,
/// which embarrasses the pilot.
/// </summary>
public sealed class PlanetMissionShuttle : Component
{
    /// <summary>Duration of the pilot's greeting and facial expression, in seconds.</summary>
    const float GreetingSeconds = 2;

    public PlanetMissionController game = null!;
    public SpaceShuttle spaceShuttle = null!;
    public ShuttleTail tail = null!;

    Vector3 hoverPosition;
    Coroutine? entering;
    double nextPilotWaveTime;

    /// <summary>Whether the shuttle is hovering above the planet, waiting for a tap.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Position in front of the shuttle's doors where the crew emerges.</summary>
    public Vector3 Exit => spaceShuttle.cargoThrowTarget.Position + new Vector3(0, -.6f, -2);

    protected override void OnCreated()
    {
        hoverPosition = Transform.Position;
        spaceShuttle.OnTap += HandleTap;
        tail.Tapped += DoExhaustFart;
    }

    /// <summary>Places the shuttle at the left screen edge, with only its nose visible.</summary>
    public void WaitAtEdge()
    {
        entering?.Stop();
        IsWaiting = false;
        Transform.Position = Camera.GetCameraOf(this).GetLeftEdge(hoverPosition, distance: .4f) + Vector3.UnitY;
    }

    public void EnterScene() => Restart(ref entering, Enter());

    IEnumerator<Wait> Enter()
    {
        const float FlightSeconds = 2;
        const float PromptDelay = 1.2f;
        spaceShuttle.Init();
        spaceShuttle.CloseDoors();
        spaceShuttle.ShowFire();
        PilotWave();
        var start = Transform.Position;
        yield return Over(FlightSeconds,
            progress => Transform.Position = Blend.LerpUnclamped(start, hoverPosition, Ease.OutQuad.Evaluate(progress)));
        spaceShuttle.HideFire();
        spaceShuttle.SetIdle(true);
        IsWaiting = true;
        yield return Wait.Seconds(PromptDelay);
        DoorsTimeout();
        game.ResetTimeout();
    }

    void PilotWave()
    {
        if (Time.Now < nextPilotWaveTime) return;
        nextPilotWaveTime = Time.Now + GreetingSeconds;
        GreetWith(HumanExpression.Laughing2);
    }

    /// <summary>Makes the pilot greet the player with a facial expression.</summary>
    void GreetWith(Vector3 expression)
    {
        spaceShuttle.ShowPilotGreeting();
        spaceShuttle.SetPilotExpression(expression, GreetingSeconds);
    }

    /// <summary>Rattles the shuttle's doors to prompt an idle player to open them.</summary>
    public void DoorsTimeout()
    {
        if (!IsWaiting) return;
        PilotWave();
        Sound.RaiseEvent("Mobbi_Prompt", spaceShuttle.Transform);
        spaceShuttle.SwingDoors(degrees: 40, seconds: 1.2f, vibrato: 6);
    }

    void HandleTap()
    {
        if (IsWaiting && !spaceShuttle.IsOpen) RunCoroutine(LetCrewOut());
    }

    IEnumerator<Wait> LetCrewOut()
    {
        const float ExitDelay = 1;
        spaceShuttle.StopSwingingDoors();
        spaceShuttle.OpenDoors();
        GreetWith(HumanExpression.Surprised);
        yield return Wait.Seconds(ExitDelay);
        IsWaiting = false;
        game.TransendToPlanet();
    }

    void DoExhaustFart()
    {
        game.ResetTimeout();
        Sound.RaiseEvent("Mobbi_Farts", spaceShuttle.Transform);
        GreetWith(HumanExpression.EmbarrassedRed);
        spaceShuttle.ShowSmokePuff();
        spaceShuttle.Transform.PunchPosition(new(.25f, .12f, 0), seconds: .6f, vibrato: 6, elasticity: 1);
    }
}

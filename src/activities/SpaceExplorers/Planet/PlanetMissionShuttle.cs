namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for the shuttle that hovers above the planet. When tapped, it opens its doors and lets the crew out. A tap on its tail makes
/// the exhaust fart, which embarrasses the pilot.
/// </summary>
public sealed class PlanetMissionShuttle : Component
{
    public PlanetMissionController game = null!;
    public SpaceShuttle spaceShuttle = null!;
    public ShuttleTail tail = null!;

    Vector3 hoverPosition;
    Coroutine? entering;
    double nextPilotWaveTime;

    /// <summary>Whether the shuttle is hovering above the planet and waiting for a tap.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Position in front of the shuttle's doors at which the crew appears.</summary>
    public Vector3 Exit => spaceShuttle.cargoThrowTarget.Position + new Vector3(0, -.6f, -2);

    protected override void OnCreated()
    {
        hoverPosition = Transform.Position;
        spaceShuttle.OnTap += HandleTap;
        tail.Tapped += DoExhaustFart;
    }

    /// <summary>Places the shuttle at the left edge of the screen, with only its nose visible.</summary>
    public void WaitAtEdge()
    {
        entering?.Stop();
        IsWaiting = false;
        Transform.Position = Camera.GetCameraOf(this).GetLeftEdge(hoverPosition, distance: .4f) + Vector3.UnitY;
    }

    public void EnterScene() => Restart(ref entering, Enter());

    IEnumerator<Wait> Enter()
    {
        spaceShuttle.Init();
        spaceShuttle.CloseDoors();
        spaceShuttle.ShowFire();
        PilotWave();
        var start = Transform.Position;
        yield return Over(2, progress => Transform.Position = Blend.LerpUnclamped(start, hoverPosition, Ease.OutQuad.Evaluate(progress)));
        spaceShuttle.HideFire();
        spaceShuttle.SetIdle(true);
        IsWaiting = true;
        yield return Wait.Seconds(1.2f);
        DoorsTimeout();
        game.ResetTimeout();
    }

    void PilotWave()
    {
        if (Time.Now < nextPilotWaveTime) return;
        nextPilotWaveTime = Time.Now + 2;
        spaceShuttle.ShowPilotGreeting();
        spaceShuttle.SetPilotExpression(HumanExpression.Laughing2, duration: 2);
    }

    /// <summary>Called when the player has been idle for a while: rattles the shuttle's doors to prompt the player to open them.</summary>
    public void DoorsTimeout()
    {
        if (!IsWaiting) return;
        PilotWave();
        Sound.RaiseEvent("Mobbi_Prompt", spaceShuttle.Transform);
        spaceShuttle.doorLeft.PunchRotation(new(0, 40, 0), seconds: 1.2f, vibrato: 6, elasticity: 1);
        spaceShuttle.doorRight.PunchRotation(new(0, -40, 0), seconds: 1.2f, vibrato: 6, elasticity: 1);
    }

    void HandleTap()
    {
        if (IsWaiting && !spaceShuttle.IsOpen) RunCoroutine(LetCrewOut());
    }

    IEnumerator<Wait> LetCrewOut()
    {
        Tweening.CompleteNow(spaceShuttle.doorLeft);
        Tweening.CompleteNow(spaceShuttle.doorRight);
        spaceShuttle.OpenDoors();
        spaceShuttle.ShowPilotGreeting();
        spaceShuttle.SetPilotExpression(HumanExpression.Surprised, duration: 2);
        yield return Wait.Seconds(1);
        IsWaiting = false;
        game.TransendToPlanet();
    }

    void DoExhaustFart()
    {
        game.ResetTimeout();
        Sound.RaiseEvent("Mobbi_Farts", spaceShuttle.Transform);
        spaceShuttle.ShowPilotGreeting();
        spaceShuttle.SetPilotExpression(HumanExpression.EmbarrassedRed, duration: 2);
        spaceShuttle.ShowSmokePuff();
        spaceShuttle.Transform.PunchPosition(new(.25f, .12f, 0), seconds: .6f, vibrato: 6, elasticity: 1);
    }
}

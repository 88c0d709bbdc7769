namespace Mobbi.PlayHouse;

/// <summary>Water tap of the sink or the bathtub. The player taps it to turn the water on or off.</summary>
sealed class BathroomFaucet : Component, IPointerClick
{
    static readonly int isFlowingId = Animator.Hash("IsFlowing");

    public BathroomController room = null!;
    public Animator animator = null!;
    public Splash WaterSplash = null!;
    public SoundClip StartFaucetClip = null!;
    public SoundClip LoopFaucetClip = null!;
    public SoundClip StopFaucetClip = null!;

    /// <summary>Coroutine that starts the looping sound of running water after <see cref="StartFaucetClip"/> has ended.</summary>
    Coroutine? starting;

    public bool IsFlowing => animator.GetBool(isFlowingId);

    public void OnPointerClick(PointerEvent pointer)
    {
        room.CancelTimeOut();
        Toggle();
    }

    public void Splash() => WaterSplash.ShowSplash();

    public void Toggle()
    {
        if (IsFlowing) TurnOff();
        else TurnOn();
    }

    public void TurnOff()
    {
        if (!IsFlowing) return;
        animator.SetBool(isFlowingId, false);
        if (starting is { IsRunning: true }) starting.Stop();
        else room.StopWaterAudioLoop();
        room.PlayAudio(StopFaucetClip);
    }

    public void TurnOn()
    {
        if (IsFlowing) return;
        animator.SetBool(isFlowingId, true);
        room.PlayAudio(StartFaucetClip);
        starting = After(StartFaucetClip.Duration(), () => room.PlayWaterAudioLoop(LoopFaucetClip));
    }
}

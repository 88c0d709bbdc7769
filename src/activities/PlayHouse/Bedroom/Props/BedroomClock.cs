namespace Mobbi.PlayHouse;

/// <summary>Alarm clock that rings and flashes when tapped. Also flashes silently to prompt the player.</summary>
sealed class BedroomClock : Component, IPointerClick
{
    public BedroomController room = null!;
    public Renderer renderer = null!;
    public SoundClip? clockAudio;
    public KeyframeCurve flashCurve =
        new((0, 0), (.08f, .8f), (.2f, -.7f), (.32f, .8f), (.44f, -.7f), (.56f, .7f), (.68f, -.5f), (.82f, .3f), (1, 0));

    Coroutine? flashing;

    public void OnPointerClick(PointerEvent pointer) => room.SignalClock();

    public void Signal(bool playAudio)
    {
        const float Seconds = .979f;
        const float MaxTilt = 30;
        const float MaxBlendAmount = .3f;
        if (flashing is { IsRunning: true }) return;
        room.CancelTimeOut();
        if (playAudio) room.PlayOneShot(clockAudio);
        var restAngles = Transform.LocalEulerAngles;
        renderer.Properties.Set(Surface.BlendColour, RgbaColour.White);
        flashing = Over(Seconds, progress =>
        {
            float amount = flashCurve.Evaluate(progress);
            renderer.Properties.Set(Surface.BlendAmount, MaxBlendAmount * MathF.Abs(amount));
            Transform.LocalEulerAngles = restAngles.Add(z: MaxTilt * amount);
        });
    }
}

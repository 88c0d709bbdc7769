namespace Mobbi.PlayHouse;

/// <summary>The alarm clock. It rings and flashes at a tap, and flashes silently to be noticed.</summary>
sealed class BedroomClock : Component, IPointerClick
{
    public BedroomController room = null!;
    public Renderer look = null!;
    public SoundClip? clockAudio;
    public KeyCurve flashCurve =
        new((0, 0), (.08f, .8f), (.2f, -.7f), (.32f, .8f), (.44f, -.7f), (.56f, .7f), (.68f, -.5f), (.82f, .3f), (1, 0));

    Coroutine? flashing;

    public void OnPointerClick(PointerEvent pointer) => room.SignalClock();

    public void Signal(bool playAudio)
    {
        if (flashing is { IsRunning: true }) return;
        room.CancelTimeOut();
        if (playAudio) room.PlayOneShot(clockAudio);
        var rest = Transform.LocalAngles;
        look.Properties.Set(Surface.BlendColour, Tint.White);
        flashing = Over(.979f, progress =>
        {
            float amount = flashCurve.Evaluate(progress);
            look.Properties.Set(Surface.BlendAmount, .3f * MathF.Abs(amount));
            Transform.LocalAngles = rest.Add(z: 30 * amount);
        });
    }
}

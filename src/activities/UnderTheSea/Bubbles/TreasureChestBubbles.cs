namespace Mobbi.UnderTheSea;

/// <summary>Treasure chest that opens on the first tap, and then emits bubbles while pressed.</summary>
public sealed class TreasureChestBubbles : UTSBubblePresent
{
    /// <summary>Maximum angle of the lid for the treasure chest to count as closed, in degrees.</summary>
    const float MaxClosedAngle = 45;

    public Transform lidTransform = null!;
    public Quaternion fullyOpenRotation = Angle.Euler(-135, 0, 0);
    public SoundSource aSourceTreasureChest = null!;
    public SoundClip openClip = Sound.GetClip("treasurechest_open");
    public SoundClip bubbleSpawn = SeaSounds.GetBubbleSound();

    Coroutine? opening;
    bool lidOpen;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (lidOpen) StartSquirtBubbles(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (lidOpen) BlowBubbles();
        else OpenLid();
    }

    public void OpenLid()
    {
        if (Angle.Between(lidTransform.LocalRotation, Quaternion.Identity) < MaxClosedAngle) SwingLidOpen();
    }

    void BlowBubbles()
    {
        RunCoroutine(BubbleSounds.PlayRepeatedly(aSourceTreasureChest, bubbleSpawn, times: 3));
        StartSquirtBubbles(ShortBurstSeconds);
    }

    void SwingLidOpen()
    {
        const float SecondsPerDegree = .01f;
        const float BubbleProgress = .25f;
        var startRotation = lidTransform.LocalRotation;
        float angle = Angle.Between(startRotation, fullyOpenRotation);
        float duration = Math.Clamp(angle * SecondsPerDegree, .35f, 3);
        aSourceTreasureChest.PlayOneShot(openClip);
        Over(ref opening, duration, progress =>
        {
            if (progress > BubbleProgress && !lidOpen)
            {
                lidOpen = true;
                BlowBubbles();
            }
            lidTransform.LocalRotation = Blend.LerpUnclamped(startRotation, fullyOpenRotation, Easing.Back.Out(progress));
        });
    }
}

namespace Mobbi.UnderTheSea;

/// <summary>A chest that springs open at the first tap, and from then on bubbles while it is pressed.</summary>
public sealed class TreasureChestBubbles : UTSBubblePresent
{
    public Transform lidTransform = null!;
    public Quaternion fullyOpenRotation = Angle.Euler(-135, 0, 0);
    public SoundSource aSourceTreasureChest = null!;
    public SoundClip openClip = Sound.Clip("treasurechest_open");
    public SoundClip bubbleSpawn = SeaSounds.Blub();

    Coroutine? opening;
    bool lidOpen;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (lidOpen) StartSquirtBubbles(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (lidOpen) Bubble();
        else OpenLid();
    }

    public void OpenLid()
    {
        if (Angle.Between(lidTransform.LocalRotation, Quaternion.Identity) < 45) Open();
    }

    void Bubble()
    {
        Run(Swimming.PlayRepeatedly(aSourceTreasureChest, bubbleSpawn, 3));
        StartSquirtBubbles(.3f);
    }

    void Open()
    {
        var from = lidTransform.LocalRotation;
        float duration = Math.Clamp(Angle.Between(from, fullyOpenRotation) * .01f, .35f, 3);
        aSourceTreasureChest.PlayOneShot(openClip);
        Over(ref opening, duration, progress =>
        {
            if (progress > .25f && !lidOpen)
            {
                lidOpen = true;
                Bubble();
            }
            lidTransform.LocalRotation = Blend.LerpUnclamped(from, fullyOpenRotation, Easing.Back.Out(progress));
        });
    }
}

namespace Mobbi.UnderTheSea;

/// <summary>A chest that springs open at the first tap, and from then on bubbles while it is pressed.</summary>
public sealed class TreasureChestBubbles : UTSBubblePresent
{
    public Transform lidTransform = null!;
    public Quaternion fullyOpenRotation = Angle.Turn(-135, 0, 0);
    public SoundSource aSourceTreasureChest = null!;
    public SoundClip openClip = Sound.Clip("treasurechest_open"), bubbleSpawn = SeaSounds.Blub();

    readonly RunToken animCoroutineID = new();
    bool lidOpen;

    public override void OnPointerDown(PointerEvent finger)
    {
        if (lidOpen) StartSquirtBubbles(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent finger)
    {
        if (lidOpen) Bubble();
        else OpenLid();
    }

    public void OpenLid()
    {
        if (Angle.Between(lidTransform.LocalRotation, Quaternion.Identity) < 45) Run(OpenLidCoroutine());
    }

    void Bubble()
    {
        Run(Swimming.Gurgle(aSourceTreasureChest, bubbleSpawn, 3));
        StartSquirtBubbles(.3f);
    }

    IEnumerator<Wait> OpenLidCoroutine()
    {
        var (run, from) = (animCoroutineID.Next(), lidTransform.LocalRotation);
        float duration = Math.Clamp(Angle.Between(from, fullyOpenRotation) * .01f, .35f, 3);
        aSourceTreasureChest.PlayOneShot(openClip);
        for (float time = 0; time < duration; time += Time.Delta)
        {
            if (time > duration * .25f && !lidOpen)
            {
                lidOpen = true;
                Bubble();
            }
            lidTransform.LocalRotation = Blend.Beyond(from, fullyOpenRotation, Tween.BackOut(time, 0, 1, duration));
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        lidTransform.LocalRotation = fullyOpenRotation;
    }
}

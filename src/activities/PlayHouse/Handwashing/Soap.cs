namespace Mobbi.PlayHouse;

/// <summary>The soap dispenser. One press drops fourteen blobs; those that meet a hand stick to it.</summary>
sealed class Soap : Component, IPointerDown
{
    const int Blobs = 14;

    /// <summary>In units of the canvas.⧉2</summary>
    const float OffScreenPoint = -900;
    const float StickDistance = 65;

    public HandwashingController game = null!;
    public Animator animator = null!;
    public UiImage activeInteraction = null!;
    public BubbleParent soapSpawnParent = null!;
    public WashingBubble[] soapBubbles = [];
    public Texture[] soapVariants = [];

    /// <summary>The nozzle.</summary>
    public Transform spawnPoint = null!;

    public SoundClip? soapSqueeze;

    bool isActive;

    public void ToggleSoap()
    {
        isActive = false;
        soapBubbles.Hide();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isActive) return;
        isActive = true;
        activeInteraction.ReceivesTouches = false;
        game.StageInteraction();
        SoapSqueeze();
    }

    public void FadeOutSoap()
    {
        foreach (var blob in soapBubbles) blob.StartShrinking();
    }

    void SoapSqueeze()
    {
        animator.SetTrigger("Squeeze");
        game.After(.4f, () => game.PlayOneShot(soapSqueeze));
        game.handsController.HandStage();
        game.handsController.WowKid();
        // The dispenser is put away when its step ends, and its own routines with it.
        game.Run(SpawnSoap());
    }

    IEnumerator<Wait> SpawnSoap()
    {
        yield return Wait.Seconds(.5f);
        for (int i = 0; i < Blobs; i++)
        {
            var blob = soapBubbles[i % soapBubbles.Length];
            blob.image.Texture = Chance.Pick(soapVariants);
            blob.PutOn(soapSpawnParent, soapSpawnParent.Bubbles.Transform.PointFromWorld(spawnPoint.Position).AsVector2());
            blob.RunSteps(MoveSoap(blob, Chance.Range(.2f, .5f), dropSpeed: Chance.Range(5, 7) / Time.Step));
            yield return Wait.Seconds(.12f);
        }
        yield return Wait.Seconds(.1f);
        game.NextStage();
        game.StageInteraction();
    }

    IEnumerator<Wait> MoveSoap(WashingBubble blob, float scaleMultiplier, float dropSpeed)
    {
        var rect = blob.image.Rect;
        float duration = Chance.Range(.5f, .75f);
        BubbleParent? hand = null;
        for (float time = 0; hand is null; time += Time.Delta)
        {
            if (rect.AnchoredPosition.Y <= OffScreenPoint || !game.InteractionSoap)
            {
                blob.Object.IsActive = false;
                yield break;
            }
            blob.Resize(MathF.Min(time / duration, 1) * scaleMultiplier);
            rect.AnchoredPosition -= new Vector2(0, dropSpeed * Time.Delta);
            yield return Wait.Frame;
            hand = game.Distance(blob, game.handsController.leftHand) < StickDistance ? game.bubbleSpawner.bubbleLParent
                : game.Distance(blob, game.handsController.rightHand) < StickDistance ? game.bubbleSpawner.bubbleRParent : null;
        }

        blob.PutOn(hand, hand.Bubbles.Transform.PointFromWorld(blob.Transform.Position).AsVector2());
        blob.RunSteps(ScaleSoap(blob));
    }

    IEnumerator<Wait> ScaleSoap(WashingBubble blob)
    {
        float from = blob.ScaleOf();
        float growth = Chance.Range(.1f, .13f);
        yield return Over(Chance.Range(0, .4f), progress => blob.Resize(from + growth * progress), asLongAs: () => game.InteractionSoap);
    }
}

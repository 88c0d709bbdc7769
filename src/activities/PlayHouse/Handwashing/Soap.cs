namespace Mobbi.PlayHouse;

/// <summary>Soap dispenser. One press releases 14 blobs of soap, which stick to the hands.</summary>
sealed class Soap : Component, IPointerDown
{
    const float SqueezeSeconds = .5f;
    const float BlobInterval = .12f;

    /// <summary>Y coordinate below which a blob of soap is off-screen, in canvas units.</summary>
    const float OffScreenPoint = -900;

    /// <summary>Maximum distance from a hand at which a blob of soap sticks to it, in canvas units.</summary>
    const float StickDistance = 65;

    public HandwashingController game = null!;
    public Animator animator = null!;
    public UiImage activeInteraction = null!;
    public BubbleParent soapSpawnParent = null!;
    public WashingBubble[] soapBubbles = [];
    public Texture[] soapVariants = [];

    /// <summary>Nozzle of the soap dispenser, where the blobs come out.</summary>
    public Transform spawnPoint = null!;

    public SoundClip? soapSqueeze;

    bool isUsed;

    public void ToggleSoap()
    {
        isUsed = false;
        soapBubbles.Hide();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isUsed) return;
        isUsed = true;
        activeInteraction.ReceivesTouches = false;
        game.StageInteraction();
        SoapSqueeze();
    }

    void SoapSqueeze()
    {
        const float SoundDelay = .4f;
        animator.SetTrigger("Squeeze");
        game.After(SoundDelay, () => game.PlayOneShot(soapSqueeze));
        game.handsController.HandStage();
        game.handsController.WowKid();
        // The coroutine runs on the game, because the dispenser is deactivated at the end of the step.
        game.RunCoroutine(SpawnSoap());
    }

    IEnumerator<Wait> SpawnSoap()
    {
        const float NextStepDelay = .1f;
        yield return Wait.Seconds(SqueezeSeconds);
        foreach (var blob in soapBubbles)
        {
            DropBlob(blob);
            yield return Wait.Seconds(BlobInterval);
        }
        yield return Wait.Seconds(NextStepDelay);
        game.NextStage();
        game.StageInteraction();
    }

    void DropBlob(WashingBubble blob)
    {
        blob.image.Texture = GameRandom.Pick(soapVariants);
        var position = soapSpawnParent.Bubbles.Transform.PointFromWorld(spawnPoint.Position).AsVector2();
        blob.ShowOn(soapSpawnParent, position);
        float scale = GameRandom.Range(.2f, .5f);
        int dropDistancePerFrame = GameRandom.Range(5, 7);
        float dropSpeed = dropDistancePerFrame / Time.FrameSeconds;
        blob.StartMovement(MoveSoap(blob, scale, dropSpeed));
    }

    /// <summary>Coroutine that drops a blob of soap until it touches a hand or leaves the screen.</summary>
    IEnumerator<Wait> MoveSoap(WashingBubble blob, float scaleMultiplier, float dropSpeed)
    {
        var rect = blob.image.Rect;
        float growSeconds = GameRandom.Range(.5f, .75f);
        float time = 0;
        BubbleParent? touchedHand = null;
        while (touchedHand is null)
        {
            if (rect.AnchoredPosition.Y <= OffScreenPoint || !game.InteractionSoap)
            {
                blob.Object.IsActive = false;
                yield break;
            }
            blob.SetScale(MathF.Min(time / growSeconds, 1) * scaleMultiplier);
            rect.AnchoredPosition -= new Vector2(0, dropSpeed * Time.Delta);
            yield return Wait.NextFrame;
            time += Time.Delta;
            touchedHand = FindTouchedHand(blob);
        }

        blob.ShowOn(touchedHand, touchedHand.Bubbles.Transform.PointFromWorld(blob.Transform.Position).AsVector2());
        blob.StartMovement(ScaleSoap(blob));
    }

    BubbleParent? FindTouchedHand(WashingBubble blob)
    {
        var hands = game.handsController;
        if (game.Distance(blob, hands.leftHand) < StickDistance) return game.bubbleSpawner.bubbleLParent;
        if (game.Distance(blob, hands.rightHand) < StickDistance) return game.bubbleSpawner.bubbleRParent;
        return null;
    }

    IEnumerator<Wait> ScaleSoap(WashingBubble blob)
    {
        float startScale = blob.GetScale();
        float growth = GameRandom.Range(.1f, .13f);
        float duration = GameRandom.Range(0, .4f);
        yield return Over(duration, progress => blob.SetScale(startScale + growth * progress), asLongAs: () => game.InteractionSoap);
    }

    public void FadeOutSoap()
    {
        foreach (var blob in soapBubbles) blob.StartShrinking();
    }
}

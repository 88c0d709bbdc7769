namespace Mobbi.UnderTheSea;

/// <summary>Shows and says the number of each coin that is found, one after the other, and sends the coin to the panel.</summary>
public sealed class CoinCollectUISequence : Component
{
    public Transform bigCoin = null!;

    /// <summary>The rays behind the big coin.</summary>
    public UiImage glow = null!;

    public UiLabel number = null!;
    public CoinPanel panel = null!;
    public SoundSource aSource = null!;
    public SoundClip allCoinsCollectedClip = Sound.Clip("fanfare");

    readonly Queue<(int Number, Coin Coin)> waiting = [];
    NumberReader reader = null!;
    Coin? currentCoin;
    int currentNumber = -1;

    public void ShowCoinCollectUISequence(int coinNumber, Coin coin)
    {
        if (coinNumber < 1 || coinNumber > panel.CoinIcons.Length)
        {
            Log.Error($"[CoinCollectUISequence::ShowCoinCollectUISequence] CoinNumber ({coinNumber}) is not within range of "
                + $"numberSprites collection ({panel.CoinIcons.Length + 1})");
            return;
        }
        waiting.Enqueue((coinNumber, coin));
        if (waiting.Count == 1) Run(DoSequence());
    }

    /// <summary>The hunt is over: nothing more is counted.</summary>
    public void Abandon()
    {
        StopCoroutines();
        waiting.Clear();
        bigCoin.Object.IsActive = false;
    }

    public void PlayVONumber()
    {
        reader.Read(currentNumber);
        if (currentNumber == SubmarineActivityController.CoinsPerHunt) CallAfter(1, () => aSource.PlayOneShot(allCoinsCollectedClip));
    }

    public void CollectCoin() => currentCoin.OrNull()?.Collect(panel.CoinIcons[currentNumber - 1]);

    public void TriggerCoinGlow() => Over(1, progress =>
    {
        glow.Alpha = MathF.Min(1, 2 * MathF.Sin(progress * MathF.PI));
        glow.Transform.LocalScale = new(float.Lerp(.6f, 1, Easing.Cubic.Out(progress)));
        glow.Transform.LocalAngles = new(0, 0, -50 * progress);
    });

    protected override void OnStarted() => reader = new(aSource, "No local VO for ({0}), falling back to English");

    IEnumerator<Wait> DoSequence()
    {
        for (; waiting.TryPeek(out var next); waiting.Dequeue())
        {
            (currentNumber, currentCoin) = next;
            number.Text = $"{currentNumber}";
            glow.Alpha = 0;
            bigCoin.Object.IsActive = true;
            yield return Over(.3f, progress => bigCoin.LocalScale = new(SeaEffects.Grow.Evaluate(progress)));
            PlayVONumber();
            CollectCoin();
            TriggerCoinGlow();
            yield return Wait.Seconds(1);
            yield return Over(.2f, progress => bigCoin.LocalScale = new(1.01f - progress));
            bigCoin.Object.IsActive = false;
        }
    }
}

namespace Mobbi.UnderTheSea;

/// <summary>Shows and says the number of each coin that is found, one after the other, and sends the coin to the panel.</summary>
public sealed class CoinCollectUISequence : Component
{
    public Transform bigCoin = null!;
    public UiLabel number = null!;
    public CoinPanel panel = null!;
    public SoundSource aSource = null!;
    public SoundClip allCoinsCollectedClip = Sound.Clip("fanfare");

    readonly Queue<(int Number, Coin Coin)> waiting = [];
    NumberReader reader = null!;

    public void ShowCoinCollectUISequence(int coinNumber, Coin coin)
    {
        waiting.Enqueue((coinNumber, coin));
        if (waiting.Count == 1) Run(DoSequence());
    }

    /// <summary>The hunt is over: nothing more is counted.</summary>
    public void Abandon()
    {
        StopRoutines();
        waiting.Clear();
        bigCoin.Object.IsActive = false;
    }

    protected override void OnStarted() => reader = new(aSource, "No local VO for ({0}), falling back to English");

    IEnumerator<Wait> DoSequence()
    {
        for (; waiting.TryPeek(out var next); waiting.Dequeue())
        {
            number.Text = $"{next.Number}";
            bigCoin.Object.IsActive = true;
            yield return this.Over(.3f, share => bigCoin.LocalScale = new(SeaEffects.Grow.At(share)));
            reader.Read(next.Number);
            if (next.Number == SubmarineActivityController.CoinsInAHunt) CallAfter(1, () => aSource.PlayOneShot(allCoinsCollectedClip));
            next.Coin.OrNone()?.Collect(panel.CoinIcons[next.Number - 1]);
            yield return Wait.Seconds(1);
            yield return this.Over(.2f, share => bigCoin.LocalScale = new(1.01f - share));
            bigCoin.Object.IsActive = false;
        }
    }
}

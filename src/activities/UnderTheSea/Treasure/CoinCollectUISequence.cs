namespace Mobbi.UnderTheSea;

/// <summary>
/// Displays and reads out the number of each coin that the player finds, then sends the coin to the panel. Coins found at the same time are
/// queued.
/// </summary>
public sealed class CoinCollectUISequence : Component
{
    public Transform bigCoin = null!;

    /// <summary>Rays of light behind the large coin with the number.</summary>
    public UiImage glow = null!;

    public UiLabel number = null!;
    public CoinPanel panel = null!;
    public SoundSource aSource = null!;
    public SoundClip allCoinsCollectedClip = Sound.GetClip("fanfare");

    readonly Queue<(int Number, Coin Coin)> waitingCoins = [];
    NumberReader reader = null!;

    /// <summary>Coin on display. It stays in the queue in the meantime, so that a new coin does not start a second sequence.</summary>
    (int Number, Coin Coin) CurrentCoin => waitingCoins.Peek();

    public void ShowCoinCollectUISequence(int coinNumber, Coin coin)
    {
        if (coinNumber < 1 || coinNumber > panel.CoinIcons.Length)
        {
            Log.Error($"[CoinCollectUISequence::ShowCoinCollectUISequence] CoinNumber ({coinNumber}) is not within range of "
                + $"numberSprites collection ({panel.CoinIcons.Length + 1})");
            return;
        }
        waitingCoins.Enqueue((coinNumber, coin));
        if (waitingCoins.Count == 1) RunCoroutine(ShowWaitingCoins());
    }

    /// <summary>Cancels the coin on display and all queued coins. Called when the treasure hunt ends.</summary>
    public void Cancel()
    {
        StopCoroutines();
        waitingCoins.Clear();
        bigCoin.Object.IsActive = false;
    }

    public void PlayVONumber()
    {
        reader.Read(CurrentCoin.Number);
        bool isLastCoin = CurrentCoin.Number == SubmarineActivityController.CoinsPerHunt;
        if (isLastCoin) CallAfter(1, () => aSource.PlayOneShot(allCoinsCollectedClip));
    }

    public void CollectCoin()
    {
        var (coinNumber, coin) = CurrentCoin;
        coin.AliveOrNull()?.Collect(panel.CoinIcons[coinNumber - 1]);
    }

    public void TriggerCoinGlow() => Over(1, progress =>
    {
        const float StartSize = .6f, TurnDegrees = -50;
        glow.Alpha = MathF.Min(1, 2 * MathF.Sin(progress * MathF.PI));
        glow.Transform.LocalScale = new(float.Lerp(StartSize, 1, Easing.Cubic.Out(progress)));
        glow.Transform.LocalEulerAngles = new(0, 0, TurnDegrees * progress);
    });

    protected override void OnStarted() => reader = new(aSource, missingVoicesFormat: "No local VO for ({0}), falling back to English");

    IEnumerator<Wait> ShowWaitingCoins()
    {
        while (waitingCoins.Count > 0)
        {
            yield return ShowBigCoin(CurrentCoin.Number);
            PlayVONumber();
            CollectCoin();
            TriggerCoinGlow();
            yield return Wait.Seconds(1);
            yield return ShrinkBigCoin();
            bigCoin.Object.IsActive = false;
            waitingCoins.Dequeue();
        }
    }

    Wait ShowBigCoin(int coinNumber)
    {
        number.Text = $"{coinNumber}";
        glow.Alpha = 0;
        bigCoin.Object.IsActive = true;
        return Over(.3f, progress => bigCoin.LocalScale = new(SeaEffects.GrowCurve.Evaluate(progress)));
    }

    Wait ShrinkBigCoin()
    {
        const float FinalSize = .01f;
        return Over(.2f, progress => bigCoin.LocalScale = new(1 + FinalSize - progress));
    }
}

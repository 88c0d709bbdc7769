namespace Mobbi.PlayHouse;

/// <summary>Kitchen sink in which characters wash food. Its water taps are used in turn.</summary>
sealed class SinkActivity : KitchenActivity
{
    static readonly int animSpeedHash = Animator.Hash("animSpeed");
    static readonly Wait checkDelay = Wait.Seconds(.3f);

    /// <summary>Animator for the food floating in the sink.</summary>
    public Animator animator = null!;

    public SoundSource loopSource = null!;
    public SudsMaster suds = null!;
    public Faucet[] faucets = [];

    int faucetPointer;

    /// <summary>Playback speed of the floating animation of the food in the sink.</summary>
    public float AnimSpeed
    {
        get => animator.GetFloat(animSpeedHash);
        set => animator.SetFloat(animSpeedHash, value);
    }

    protected override void OnStarted() => RunCoroutine(PlayWaterSound());

    IEnumerator<Wait> PlayWaterSound()
    {
        while (true)
        {
            if (!Array.Exists(faucets, static faucet => faucet.IsFlowing)) loopSource.Stop();
            else if (!loopSource.IsPlaying) loopSource.Play();
            yield return checkDelay;
        }
    }

    /// <summary>Sets whether a character is washing the food. Food and foam move faster during washing.</summary>
    public void SetScrubbing(bool isScrubbed)
    {
        const float ScrubbingSpeed = 6;
        float speed = isScrubbed ? ScrubbingSpeed : 1;
        AnimSpeed = speed;
        suds.SetSudsRaisingSpeed(isScrubbed ? 1 : 0);
        suds.SetSudsWobbleSpeed(speed);
    }

    public void TurnOnWater()
    {
        var nextFaucet = faucets[faucetPointer % faucets.Length];
        faucetPointer++;
        var otherFaucet = faucets[faucetPointer % faucets.Length];
        nextFaucet.TurnOn();
        otherFaucet.TurnOff();
    }

    public void TurnOffWater()
    {
        foreach (var faucet in faucets) faucet.TurnOff();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.UnprocessByActivity(this);
        food.Unfreeze();
        food.StopSteamParticles();
    }

    public override void CharacterReachedActivityFloorMark(KitchenCharacter character)
    {
        bool wasWashed = Food?.IsProcessedByActivity(this) == true;
        base.CharacterReachedActivityFloorMark(character);
        if (!wasWashed) character.Wash(this);
    }
}

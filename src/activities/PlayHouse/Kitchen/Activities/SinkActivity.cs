namespace Mobbi.PlayHouse;

/// <summary>The kitchen sink, where food is washed under two faucets that take turns.</summary>
sealed class SinkActivity : KitchenActivity
{
    static readonly int animSpeedHash = Animator.Hash("animSpeed");
    static readonly Wait checkDelay = Wait.Seconds(.3f);

    /// <summary>Lets the food bob in the water.</summary>
    public Animator animator = null!;

    public SoundSource loopSource = null!;
    public SudsMaster suds = null!;
    public Faucet[] faucets = [];

    int faucetPointer;

    /// <summary>How fast the food bobs.</summary>
    public float AnimSpeed
    {
        get => animator.GetFloat(animSpeedHash);
        set => animator.SetFloat(animSpeedHash, value);
    }

    public void SetScrubbed(bool isScrubbed)
    {
        AnimSpeed = isScrubbed ? 6 : 1;
        suds.SetSudsRaisingSpeed(isScrubbed ? 1 : 0);
        suds.SetSudsWobbleSpeed(isScrubbed ? 6 : 1);
    }

    public void TurnOnWater()
    {
        faucets[faucetPointer++ % faucets.Length].TurnOn();
        faucets[faucetPointer % faucets.Length].TurnOff();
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
        bool wasDone = Food?.IsProcessedByActivity(this) == true;
        base.CharacterReachedActivityFloorMark(character);
        if (!wasDone) character.Wash(this);
    }

    protected override void OnStarted() => Run(PlayWaterSound());

    IEnumerator<Wait> PlayWaterSound()
    {
        while (true)
        {
            if (!Array.Exists(faucets, static faucet => faucet.IsFlowing)) loopSource.Stop();
            else if (!loopSource.IsPlaying) loopSource.Play();
            yield return checkDelay;
        }
    }
}

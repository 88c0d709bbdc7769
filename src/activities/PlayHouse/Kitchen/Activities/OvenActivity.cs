namespace Mobbi.PlayHouse;

/// <summary>Oven whose door closes when food is put in. When the food is baked, the oven rings and opens, and the family cheers.</summary>
sealed class OvenActivity : DoorActivity
{
    public float bakeTime = 4;
    public SoundClip? foodReadyDingClip;
    public SoundSource loopSource = null!;
    public Steam steam = null!;

    /// <summary>Glow inside the oven, visible while food is baking.</summary>
    public SceneObject glow = null!;

    Coroutine? closing;

    public bool IsBaking { get; private set; }

    public override float DistancePenalty
    {
        get
        {
            const float BakingPenalty = 1000;
            bool isAboutToBake = Food is not null && closing is { IsRunning: true };
            return IsBaking || isAboutToBake ? BakingPenalty : 0;
        }
    }

    public override void Open()
    {
        door.Open();
        if (Food is not { } food) return;
        food.Unfreeze();
        steam.StartSteam();
    }

    public override void Close()
    {
        steam.StopSteam();
        closing = door.Close(onComplete: () =>
        {
            if (Food is { } food) RunCoroutine(BakeCoroutine(food));
        });
    }

    /// <summary>Coroutine that bakes food until it is ready. Stops early if the oven door moves.</summary>
    IEnumerator<Wait> BakeCoroutine(FoodItem food)
    {
        const float CheerDelay = .5f;
        var baking = door.Motions.StartNew();
        food.ProcessByActivity(this);
        food.Unfreeze();
        SetBaking(true);
        yield return Wait.While(() => baking.IsCurrent, timeout: bakeTime);
        SetBaking(false);
        bool isDone = baking.IsCurrent;
        if (isDone) RingAndOpen();
        yield return Wait.Seconds(CheerDelay);
        room.HappyFamily();
    }

    void RingAndOpen()
    {
        aSource.PlayOneShot(foodReadyDingClip);
        Open();
    }

    void SetBaking(bool isBaking)
    {
        IsBaking = isBaking;
        glow.IsActive = isBaking;
        if (isBaking) loopSource.Play();
        else loopSource.Stop();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        if (IsPlacingHiddenFood) return;
        door.OpenInstantly();
        food.ProcessByActivity(this);
        food.StopSteamParticles();
        Close();
    }

    public override void ItemTaken(FoodItem food)
    {
        if (IsRespawningFood) RespawnFood();
        base.ItemTaken(food);
        food.DoSteamParticles();
        food.Unfreeze();
    }

    protected override void SpawnHiddenFood()
    {
        SpawnFood();
        Food?.ProcessByActivity(this);
    }
}

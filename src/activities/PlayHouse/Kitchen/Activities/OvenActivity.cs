namespace Mobbi.PlayHouse;

/// <summary>The oven. It shuts over food, hums, rings, and opens with steam while the family cheers.</summary>
sealed class OvenActivity : DoorActivity
{
    public float bakeTime = 4;
    public SoundClip? foodReadyDingClip;
    public SoundSource loopSource = null!;
    public Steam steam = null!;

    /// <summary>Lit while it bakes.</summary>
    public SceneObject glow = null!;

    Coroutine? closing;

    public bool IsBaking { get; private set; }

    public override float DistancePenalty => IsBaking || closing is { IsRunning: true } && Food is not null ? 1000 : 0;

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
            if (Food is { } food) Run(BakeCoroutine(food));
        });
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        if (isSpawningFood) return;
        door.JumpOpen();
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
        RespawnFood();
        Food?.ProcessByActivity(this);
    }

    /// <summary>Any move of the door cuts it short.</summary>
    IEnumerator<Wait> BakeCoroutine(FoodItem food)
    {
        var run = door.MotionToken.Next();
        food.ProcessByActivity(this);
        food.Unfreeze();
        SetBaking(true);
        yield return Wait.While(() => run.IsNewest, atMost: bakeTime);
        SetBaking(false);
        if (run.IsNewest)
        {
            aSource.PlayOneShot(foodReadyDingClip);
            Open();
        }
        yield return Wait.Seconds(.5f);
        room.HappyFamily();
    }

    void SetBaking(bool bakes)
    {
        IsBaking = bakes;
        glow.IsActive = bakes;
        if (bakes) loopSource.Play();
        else loopSource.Stop();
    }
}

namespace Mobbi.AirplaneAdventures;

/// <summary>Luggage scene controller. Starts each level, chooses the colours of the carts, and counts the collected luggage.</summary>
public sealed class LoadsOfLuggageController : AirplaneSceneController<LoadsOfLuggageController>
{
    const int LastLevel = 9;
    const int FirstLevelWithRepeats = 7;
    const float spawnOffset = .25f;

    internal static readonly ColorChoice[] colorChoices = Enum.GetValues<ColorChoice>()[..^1];

    public enum ColorChoice { Orange, Red, Yellow, Azure, Coral, White, Green, Null }

    public enum AudioId
    {
        Conveyor_Belt_Loop, Door_Open, Door_Shut, Jump_Generic, Item_Transition, Luggage_Cart_EngineLoop, Luggage_Cart_EngineRev,
        Luggage_Cart_EngineIdleLoop, Item_Collect, Item_Prompt, Round_Complete, Luggage_Cart_Reverse_Beep, Luggage_Cart_Honks, Celebration,
        Pop, Fireworks, TapSpin, TapSpinLong,
    }

    /// <summary>Sound source for the footsteps of the animals that travel as luggage.</summary>
    public SoundSource aSource = null!;

    /// <summary>Number of luggage carts per level.</summary>
    public int[] levelCartAmount = [];

    /// <summary>Total number of pieces of luggage per level.</summary>
    public int[] levelLuggageAmount = [];

    /// <summary>Number of pieces of luggage per level that match none of the carts.</summary>
    public int[] levelIncorrectLuggageAmount = [];

    /// <summary>Speed setting of the conveyor belt per level, from 0 (slow) to 2 (fast).</summary>
    public int[] levelConveyorBeltSpeed = [];

    /// <summary>All vehicles of the luggage train, from the truck backwards.</summary>
    public LuggageCart[] luggageCarts = [];

    public LuggageTruck luggageTruck = null!;
    public CartDriver cartDriver = null!;
    public SecondaryAdult secondaryAdult = null!;
    public ConveyorBelt conveyorBelt = null!;
    public TapOptionHighlight tapOptionHighlight = null!;
    public SpinningObject flag = null!;
    public SceneObject collectionEffect = null!;
    public SceneObject confettiFirework = null!;
    public SceneObject disappearParticle = null!;
    public Transform confettiL = null!;
    public Transform confettiR = null!;
    public KeyframeCurve collectionEffectCruve = new((0, 0), (.3f, .75f), (1, 1));
    public KeyframeCurve tapCurve = new((0, 0), (.5f, 1), (1, 0));

    readonly List<Luggage> looseLuggage = [];
    Coroutine? prompting;
    List<ColorChoice> activeCartColorChoices = [];
    int correctLuggageCount;
    int luggageCount;
    bool isInitialized;

    public static IReadOnlyList<ColorChoice> ColorChoices => colorChoices;

    /// <summary>Selected cart, which tapped luggage flies into. Null if no cart is selected.</summary>
    public LuggageCart? ActiveTapCart { get; private set; }

    public ColorChoice TapCartColorChoice => ActiveTapCart?.ColorChoice ?? ColorChoice.Null;

    /// <summary>Leader of the luggage train, which all other vehicles follow. Null while the train is not moving.</summary>
    public LuggageCart? ActiveLuggageCart { get; private set; }

    public int LevelCount { get; private set; }

    public bool IsLevelComplete { get; private set; }

    public Vector3 ScreenLeftPosition => MainCam.GetLeftEdge(Transform.Position);

    public Vector3 ScreenRightPosition => MainCam.GetRightEdge(Transform.Position);

    /// <summary>Luggage lying on the floor, from oldest to newest.</summary>
    public IReadOnlyList<Luggage> LooseLuggae => looseLuggage;

    public int CartCount => levelCartAmount[LevelCount];

    public int SpeedSetting => levelConveyorBeltSpeed[LevelCount];

    /// <summary>Carts used in the current level, from the truck backwards. Excludes the truck.</summary>
    internal IEnumerable<LuggageCart> CartsInUse => luggageCarts.Skip(1).Take(CartCount);

    /// <summary>Number of pieces of luggage in the current level that match none of the carts.</summary>
    internal int DistractionCount => levelIncorrectLuggageAmount[LevelCount];

    /// <summary>Number of pieces of luggage in the current level that match one of the carts.</summary>
    internal int MatchingLuggageCount => levelLuggageAmount[LevelCount] - DistractionCount;

    protected override void OnCreated()
    {
        base.OnCreated();
        flag.OnTap += HandleFlagTap;
        foreach (var cart in luggageCarts) cart.ToggleCart(false);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (isInitialized) return;
        LevelCount = -1;
        InitializeLevel();
    }

    public void InitializeLevel()
    {
        const float FirstPromptDelay = 5.5f;
        const float PromptDelay = 8;
        const float TruckDelay = 2.5f;
        float promptDelay = isInitialized ? PromptDelay : FirstPromptDelay;
        ActiveLuggageCart = null;
        isInitialized = true;
        LevelCount = Math.Min(LevelCount + 1, LastLevel);
        secondaryAdult.ResetSecondaryAdult();
        luggageCount = 0;
        IsLevelComplete = false;

        InitializeCarts();
        conveyorBelt.CreateLuggage(activeCartColorChoices);
        SetTapCartColorChoice(CartsInUse.First());
        luggageTruck.CallLuggageTruckDriveOnPosition(TruckDelay);
        secondaryAdult.WaveAt(MainCam.Transform);
        Restart(ref prompting, StartTimeoutSignal(promptDelay));
    }

    // Shows the truck and as many carts as the level needs, in random colours. The first levels never repeat a colour of the previous
    // level.
    void InitializeCarts()
    {
        List<ColorChoice> excluded = LevelCount < FirstLevelWithRepeats ? activeCartColorChoices : [];
        activeCartColorChoices = CartColours.Choose(CartCount, excluded);
        List<ColorChoice> vehicleColours = [ColorChoice.Null, .. activeCartColorChoices];
        for (int i = 0; i < luggageCarts.Length; i++)
        {
            bool isUsed = i < vehicleColours.Count;
            luggageCarts[i].ToggleCart(isUsed);
            if (isUsed) luggageCarts[i].InitializeCart(vehicleColours[i]);
        }
    }

    IEnumerator<Wait> StartTimeoutSignal(float delay)
    {
        while (true)
        {
            yield return Wait.Seconds(delay);
            if (!IsActiveScene) continue;
            foreach (var piece in conveyorBelt.ActiveLuggage) piece.movement.Wobble();
        }
    }

    public void SetCorrectLuggageCount(int count) => correctLuggageCount = count;

    /// <summary>Counts a piece of luggage that has reached the correct cart. The last piece completes the level.</summary>
    public void CollectLuggage()
    {
        secondaryAdult.Cheer();
        luggageCount++;
        if (luggageCount < correctLuggageCount || IsLevelComplete)
        {
            cartDriver.Cheer();
            return;
        }
        IsLevelComplete = true;
        SpawnConfetti();
        cartDriver.Celebrate();
        PlayAudio(AudioId.Celebration);
    }

    void SpawnConfetti()
    {
        Shoot(confettiL, ScreenLeftPosition.X - .5f);
        Shoot(confettiR, ScreenRightPosition.X + .5f);
        for (int i = 0; i < 12; i++)
        {
            // The fireworks are launched between the hatches, which would otherwise hide them.
            Vector3 position = new(GameRandom.Range(-4.5f, 4.5f), 0, 4.85f);
            confettiFirework.Copy(position: position, isActive: true).Require<ConfettiFirework>().CallFirework();
        }

        static void Shoot(Transform cannon, float x)
        {
            cannon.Position = cannon.Position with { X = x };
            cannon.Require<ParticleSystem>().Play();
        }
    }

    public void SpawnDisappearCloud(Vector3 point) => disappearParticle.Copy(position: point.Add(y: spawnOffset), isActive: true);

    /// <summary>Selects and highlights the cart that tapped luggage flies into.</summary>
    public void SetTapCartColorChoice(LuggageCart cart)
    {
        ActiveTapCart = cart;
        tapOptionHighlight.SetTapOption(cart.WoodenCrate);
    }

    /// <summary>Selects the first cart that is not full. Has no effect if all carts are full.</summary>
    public void SelectNextCart()
    {
        var next = CartsInUse.FirstOrDefault(static cart => !cart.IsFull);
        if (next is not null) SetTapCartColorChoice(next);
    }

    public int FindCartArrayPosition(LuggageCart cart) => Array.IndexOf(luggageCarts, cart);

    /// <summary>Makes a cart the leader of the luggage train, which all other vehicles follow.</summary>
    public void SetActiveLuggageCart(LuggageCart leader)
    {
        ActiveLuggageCart = leader;
        CallAllCartMagnetizeDrag();
    }

    void CallAllCartMagnetizeDrag()
    {
        foreach (var cart in luggageCarts)
            if (cart != ActiveLuggageCart) cart.CallMagnetizeDrag();
    }

    public void EndAllCartMagnetizeDrag()
    {
        ActiveLuggageCart = null;
        foreach (var cart in luggageCarts) cart.EndMagnetizeDrag();
    }

    public void AddLooseLuggage(Luggage piece)
    {
        if (!looseLuggage.Contains(piece)) looseLuggage.Add(piece);
    }

    public void RemoveLooseLuggage(Luggage piece)
    {
        if (looseLuggage.Remove(piece)) secondaryAdult.RemoveActiveLuggageTarget(piece);
    }

    void HandleFlagTap(bool isLongSpin)
    {
        PlayAudio(AudioId.TapSpinLong);
        if (isLongSpin) JumpSpinObject(flag.Transform);
    }

    Coroutine JumpSpinObject(Transform target)
    {
        var start = target.Position;
        return Over(3, t =>
        {
            target.Position = start.Add(y: TransformMath.GetHalfSine(t));
            target.Rotate(x: 4 * TransformMath.GetHalfSine(t));
        }, onComplete: () => target.LocalEulerAngles = new(0, target.LocalEulerAngles.Y, 0));
    }
}

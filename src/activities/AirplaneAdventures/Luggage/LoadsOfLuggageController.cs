namespace Mobbi.AirplaneAdventures;

/// <summary>Runs the sorting of luggage, level after level: which carts come, when all is loaded, and what lies on the floor.</summary>
public sealed class LoadsOfLuggageController : AirplaneSceneController<LoadsOfLuggageController>
{
    const int LastLevel = 9, FirstLevelWithRepeats = 7;
    const float spawnOffset = .25f;

    static readonly ColorChoice[] colorChoices = Enum.GetValues<ColorChoice>()[..^1];

    public enum ColorChoice { Orange, Red, Yellow, Azure, Coral, White, Green, Null }

    public enum AudioId
    {
        Conveyor_Belt_Loop, Door_Open, Door_Shut, Jump_Generic, Item_Transition, Luggage_Cart_EngineLoop, Luggage_Cart_EngineRev,
        Luggage_Cart_EngineIdleLoop, Item_Collect, Item_Prompt, Round_Complete, Luggage_Cart_Reverse_Beep, Luggage_Cart_Honks, Celebration,
        Pop, Fireworks, TapSpin, TapSpinLong,
    }

    /// <summary>Plays the steps of animals that travel as luggage.</summary>
    public SoundSource aSource = null!;

    /// <summary>
    /// For each of the ten levels: its carts, all its pieces, those of them that fit no cart, and the belt's speed from 0 to 2.
    /// </summary>
    public int[] levelCartAmount = [], levelLuggageAmount = [], levelIncorrectLuggageAmount = [], levelConveyorBeltSpeed = [];

    /// <summary>The truck, and then the carts behind it.</summary>
    public LuggageCart[] luggageCarts = [];

    public LuggageTruck luggageTruck = null!;
    public CartDriver cartDriver = null!;
    public SecondaryAdult secondaryAdult = null!;
    public ConveyorBelt conveyorBelt = null!;
    public TapOptionHighlight tapOptionHighlight = null!;
    public SpinningObject flag = null!;
    public SceneObject collectionEffect = null!, confettiFirework = null!, disappearParticle = null!;
    public Transform confettiL = null!, confettiR = null!;
    public KeyCurve collectionEffectCruve = new((0, 0), (.3f, .75f), (1, 1)), tapCurve = new((0, 0), (.5f, 1), (1, 0));

    readonly List<Luggage> looseLuggage = [];
    Coroutine? prompting;
    List<ColorChoice> activeCartColorChoices = [];
    int correctLuggageCount, luggageCount;
    bool isInitialized;

    public static IReadOnlyList<ColorChoice> ColorChoices => colorChoices;

    /// <summary>The cart into which tapped luggage flies.</summary>
    public LuggageCart? ActiveTapCart { get; private set; }

    public ColorChoice TapCartColorChoice => ActiveTapCart?.ColorChoice ?? ColorChoice.Null;

    /// <summary>The one that is dragged or driven, and that the others follow.</summary>
    public LuggageCart? ActiveLuggageCart { get; private set; }

    public int LevelCount { get; private set; }

    public bool IsLevelComplete { get; private set; }

    public Vector3 ScreenLeftPosition => MainCam.LeftEdge(Transform.Position);

    public Vector3 ScreenRightPosition => MainCam.RightEdge(Transform.Position);

    /// <summary>What lies on the floor, the oldest first.</summary>
    public IReadOnlyList<Luggage> LooseLuggae => looseLuggage;

    public int CartCount => levelCartAmount[LevelCount];

    public int SpeedSetting => levelConveyorBeltSpeed[LevelCount];

    /// <summary>All different, and never red together with coral, which look too much alike.</summary>
    public static List<ColorChoice> ChooseCartColours(int count, List<ColorChoice> leftOut)
    {
        List<ColorChoice> pool = [.. AllBut(leftOut)], chosen = [];
        while (chosen.Count < count)
        {
            var colour = Chance.Pick(pool);
            chosen.Add(colour);
            pool.RemoveAll(other => other == colour || IsReddish(other) && IsReddish(colour));
        }
        return chosen;

        static bool IsReddish(ColorChoice colour) => colour is ColorChoice.Red or ColorChoice.Coral;
    }

    /// <summary>The other colours.</summary>
    // With arrays: a set of colours would first have to be compiled, in the very frame in which the child arrives.
    public static ColorChoice[] AllBut(List<ColorChoice> leftOut) => Array.FindAll(colorChoices, colour => !leftOut.Contains(colour));

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (isInitialized) return;
        LevelCount = -1;
        InitializeLevel();
    }

    public void SetCorrectLuggageCount(int count) => correctLuggageCount = count;

    /// <summary>Moves the highlight too.</summary>
    public void SetTapCartColorChoice(LuggageCart cart)
    {
        ActiveTapCart = cart;
        tapOptionHighlight.SetTapOption(cart.WoodenCrate);
    }

    public int FindCartArrayPosition(LuggageCart cart) => Array.IndexOf(luggageCarts, cart);

    /// <summary>The rest of the train follows this one.</summary>
    public void SetActiveLuggageCart(LuggageCart leader)
    {
        ActiveLuggageCart = leader;
        CallAllCartMagnetizeDrag();
    }

    public void EndAllCartMagnetizeDrag()
    {
        ActiveLuggageCart = null;
        foreach (var cart in luggageCarts) cart.EndMagnetizeDrag();
    }

    public void InitializeLevel()
    {
        float promptDelay = isInitialized ? 8 : 5.5f;
        ActiveLuggageCart = null;
        isInitialized = true;
        LevelCount = Math.Min(LevelCount + 1, LastLevel);
        secondaryAdult.ResetSecondaryAdult();
        luggageCount = 0;
        IsLevelComplete = false;

        activeCartColorChoices = ChooseCartColours(CartCount, LevelCount < FirstLevelWithRepeats ? activeCartColorChoices : []);
        for (int i = 0; i < luggageCarts.Length; i++)
        {
            luggageCarts[i].ToggleCart(i <= CartCount);
            if (i <= CartCount) luggageCarts[i].InitializeCart(i == 0 ? ColorChoice.Null : activeCartColorChoices[i - 1]);
        }
        conveyorBelt.CreateLuggage(activeCartColorChoices);
        SetTapCartColorChoice(luggageCarts[1]);
        luggageTruck.CallLuggageTruckDriveOnPosition(2.5f);
        secondaryAdult.WaveAt(MainCam.Transform);
        Restart(ref prompting, StartTimeoutSignal(promptDelay));
    }

    /// <summary>A piece is in its cart.</summary>
    public void CollectLuggage()
    {
        secondaryAdult.Cheer();
        if (++luggageCount < correctLuggageCount || IsLevelComplete)
        {
            cartDriver.Cheer();
            return;
        }
        IsLevelComplete = true;
        SpawnConfetti();
        cartDriver.Celebrate();
        PlayAudio(AudioId.Celebration);
    }

    public void SpawnDisappearCloud(Vector3 point) => disappearParticle.Copy(at: point.Add(y: spawnOffset), isActive: true);

    public void AddLooseLuggage(Luggage item)
    {
        if (!looseLuggage.Contains(item)) looseLuggage.Add(item);
    }

    public void RemoveLooseLuggage(Luggage item)
    {
        if (looseLuggage.Remove(item)) secondaryAdult.RemoveActiveLuggageTarget(item);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        flag.OnTap += HandleFlagTap;
        foreach (var cart in luggageCarts) cart.ToggleCart(false);
    }

    void CallAllCartMagnetizeDrag()
    {
        foreach (var cart in luggageCarts)
            if (cart != ActiveLuggageCart) cart.CallMagnetizeDrag();
    }

    void SpawnConfetti()
    {
        Shoot(confettiL, ScreenLeftPosition.X - .5f);
        Shoot(confettiR, ScreenRightPosition.X + .5f);
        for (int i = 0; i < 12; i++)
        {
            // Between the hatches, which would hide them.
            Vector3 at = new(Chance.Between(-4.5f, 4.5f), 0, 4.85f);
            confettiFirework.Copy(at: at, isActive: true).Require<ConfettiFirework>().CallFirework();
        }

        static void Shoot(Transform cannon, float x)
        {
            cannon.Position = cannon.Position with { X = x };
            cannon.Require<ParticleSystem>().Play();
        }
    }

    IEnumerator<Wait> StartTimeoutSignal(float delay)
    {
        while (true)
        {
            yield return Wait.Seconds(delay);
            if (!IsActiveScene) continue;
            foreach (var piece in conveyorBelt.ActiveLuggage) piece.journey.Wobble();
        }
    }

    void HandleFlagTap(bool isLongSpin)
    {
        PlayAudio(AudioId.TapSpinLong);
        if (isLongSpin) JumpSpinObject(flag.Transform);
    }

    Coroutine JumpSpinObject(Transform thing)
    {
        var start = thing.Position;
        return Over(3, t =>
        {
            thing.Position = start.Add(y: Gestures.Hump(t));
            thing.Rotate(x: 4 * Gestures.Hump(t));
        }, done: () => thing.LocalAngles = new(0, thing.LocalAngles.Y, 0));
    }
}

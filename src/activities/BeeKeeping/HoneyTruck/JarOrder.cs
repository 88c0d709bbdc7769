namespace Mobbi.BeeKeeping;

/// <summary>
/// Order of the honey truck: the number of jars that it needs, and how many have been loaded. Orders grow up to <see cref="MaxOrder"/>
/// jars, and are then small and random.
/// </summary>
sealed class JarOrder(TruckMovement truck)
{
    /// <summary>Maximum number of honey jars in an order.</summary>
    public const int MaxOrder = 10;

    // Number of honey jars in the first order, and by which each subsequent order grows.
    const int OrderGrowth = 2;

    // Exclusive maximum number of honey jars in the random orders that follow the largest order.
    const int RandomOrderLimit = 5;

    int currentJarGoal;

    public int OrderedJars { get; private set; }

    public int LoadedJars { get; private set; }

    public bool IsComplete => OrderedJars > 0 && LoadedJars >= OrderedJars;

    OrderIcons Icons => field ??= new(truck.honeyJarSprite);

    /// <summary>Resets the size of the next order to the smallest.</summary>
    public void ResetToSmallest() => currentJarGoal = OrderGrowth;

    public void Clear()
    {
        OrderedJars = 0;
        LoadedJars = 0;
    }

    /// <summary>Starts the next order, and shows an icon for each of its jars.</summary>
    public void ShowNext()
    {
        OrderedJars = currentJarGoal <= MaxOrder ? currentJarGoal : ChooseRandomOrder();
        currentJarGoal += OrderGrowth;
        LoadedJars = 0;
        Icons.Show(OrderedJars);
    }

    static int ChooseRandomOrder() => Math.Max(GameRandom.Range(0, RandomOrderLimit), 1);

    public void CountLoadedJar()
    {
        Icons.MarkLoaded(LoadedJars);
        LoadedJars++;
    }
}

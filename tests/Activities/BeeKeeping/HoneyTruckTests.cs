namespace Mobbi.BeeKeeping.Tests;

public sealed class HoneyTruckTests
{
    readonly PlaySession play;
    readonly HNEY_SceneController yard;

    public HoneyTruckTests()
    {
        BeeKeepingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("BeeKeeping/HoneyTruck")).Wait(1);
        yard = HNEY_SceneController.Instance;
        WaitForTruck();
    }

    static List<Jar_HNEY> Jars => Scenes.FindAll<Jar_HNEY>().ToList();

    [Fact]
    public void The_place_of_a_jar_on_the_shelf_stays_reserved_while_the_jar_is_dragged()
    {
        FillJar();
        var finger = play.Touch("Jar").MoveTo(Screen.Size * new Vector2(.45f, .3f));
        FillJar();
        finger.Lift().Wait(1);

        Assert.Equal(2, Jars.Count);
        Assert.All(Jars, static jar => Assert.True(jar.IsOnShelf));
    }

    [Fact]
    public void The_beekeeper_keeps_a_surplus_jar_for_the_next_truck()
    {
        for (int i = 0; i < 3; i++) FillJar();
        foreach (var jar in Jars) yard.Bellun.GoGetTheJar(jar);
        play.WaitUntil(() => yard.truck.IsFull).Wait(6);

        Assert.Single(Jars, IsLeftBehind);

        play.Tap("Lorry");
        WaitForNextTruck();

        Assert.Equal(4, yard.truck.OrderedJars);
        Assert.All(Jars, static jar => Assert.True(jar.IsAttached));
    }

    [Fact]
    public void A_jar_can_be_dragged_past_the_beekeeper_and_dropped_anywhere_on_the_truck_bed()
    {
        FillJar();
        play.Touch("Jar").MoveTo(yard.Bellun.jarHoldPoint.Transform.Position).Wait(.3f)
            .MoveTo(yard.truck.attachPointManager.TruckAttachPoints[2].Transform.Position).Lift().Wait(1);

        Assert.Equal(1, yard.truck.LoadedJars);
    }

    [Fact]
    public void The_beekeeper_keeps_a_jar_that_is_dropped_on_her_until_the_truck_is_tapped()
    {
        FillJar();
        play.Drag("Jar", onto: "Beekeeper").Wait(.1f);
        Assert.NotNull(yard.Bellun.Held);

        play.Tap("Lorry").WaitUntil(() => yard.truck.LoadedJars == 1);
    }

    [Fact]
    public void The_beekeeper_steps_aside_if_she_covers_the_jars()
    {
        FillJar().Drag("Beekeeper", new Vector3(-2.5f, .3f, -.9f)).Wait(5);
        LoadJarByTap();
    }

    [Fact]
    public void Mei_is_dragged_in_front_of_the_hive()
    {
        play.Touch("Mei").MoveTo(yard.hive.Transform.Position.Add(y: 1)).Wait(.3f);
        Assert.True(yard.Ismera.Transform.Position.Z < yard.hive.Transform.Position.Z - 1);
    }

    [Fact]
    public void Mei_steps_aside_if_she_covers_the_jars()
    {
        FillJar();
        play.Touch("Mei").MoveTo(Jars.Single().Transform.Position).Wait(.3f).Lift().Wait(4);
        LoadJarByTap();
    }

    [Fact]
    public void Orders_grow_up_to_ten_jars_and_are_small_after_that()
    {
        // The first order already exists when the scene opens.
        List<int> orders = [yard.truck.OrderedJars];
        for (int i = 0; i < 30; i++)
        {
            yard.truck.SpawnJarSprite();
            orders.Add(yard.truck.OrderedJars);
        }

        Assert.Equal([2, 4, 6, 8, 10], orders[..5]);
        Assert.Equal([1, 2, 3, 4], orders[5..].Distinct().Order());
    }

    static bool IsLeftBehind(Jar_HNEY jar) => !jar.IsAttached || jar.IsOnShelf || jar.AttachPoint is PropHoldPoint;

    PlaySession FillJar() => play.Tap("White hive").Wait(1.5f);

    void LoadJarByTap() => play.Tap("Jar").WaitUntil(() => yard.truck.LoadedJars == 1);

    void WaitForTruck() => play.WaitUntil(() => yard.truck.CanBeLoaded);

    void WaitForNextTruck()
    {
        play.WaitUntil(() => !yard.truck.CanBeLoaded);
        WaitForTruck();
    }
}

namespace Mobbi.Farm.Tests;

public sealed class StrawberriesTests
{
    readonly PlaySession play = FarmPlay.Open("Strawberries").Wait(4);
    readonly ScrumptiousStrawberriesController patch = ScrumptiousStrawberriesController.Instance!;

    IEnumerable<AttachedStrawberry> Berries => patch.strawberryPlants.SelectMany(static plant => plant.attachedStrawberrys);

    [Fact]
    public void Quick_taps_never_pick_more_than_ordered_and_each_meal_counts_once()
    {
        WaterAllPlants();
        var berries = Berries.Where(berry => berry.IsActiveAndEnabled).ToList();

        int remaining = berries.Count;
        while (remaining > 0)
        {
            play.WaitUntil(() => patch.plates.IsPlateReady);
            int ordered = patch.StrawberryAmount;
            Assert.InRange(ordered, 1, remaining);
            var spots = berries.Where(berry => berry.IsActiveAndEnabled).Select(play.TouchPointOf).ToList();
            foreach (var position in spots) play.Tap(position);
            play.WaitUntil(() => !patch.plates.IsPlateReady);
            remaining -= ordered;
            Assert.Equal(remaining, berries.Count(berry => berry.IsActiveAndEnabled));
        }

        play.WaitUntil(() => patch.strawberryPlants.All(plant => plant.IsSeed));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-.85f, 0)] // On the rim.
    [InlineData(.6f, .6f)]
    public void A_strawberry_released_anywhere_on_the_plate_is_served(float x, float y)
    {
        WaterAllPlants();
        play.WaitUntil(() => patch.plates.IsPlateReady).Wait(1);
        var berry = Berries.First(berry => berry.IsStrawberry);
        var dropPoint = Camera.Main!.ToScreen(patch.plates.plate2D.Position + new Vector3(x, y, 0)).AsVector2();

        play.Touch(play.TouchPointOf(berry)).MoveTo(dropPoint, seconds: .4f).Wait(.1f).Lift().Wait(.1f);

        Assert.True(patch.plates.Contains(berry));
    }

    [Fact]
    public void A_tap_with_a_slipping_finger_also_picks_a_strawberry()
    {
        WaterAllPlants();
        play.WaitUntil(() => patch.plates.IsPlateReady).Wait(1);
        var berry = Berries.First(berry => berry.IsStrawberry);
        var position = play.TouchPointOf(berry);

        play.Touch(position).MoveTo(position + new Vector2(14, 0), seconds: .08f).Lift();

        Assert.True(patch.plates.Contains(berry));
    }

    [Fact]
    public void Strawberries_that_land_while_a_number_is_spoken_are_counted_too()
    {
        patch.PlayVO(1);
        var voice = Scenes.FindAll<SoundSource>().Single(static source => source.IsPlaying && source.Name == "NUMBERS_VO");
        play.WaitUntil(() => !voice.IsPlaying);

        double spokenSeconds = 0;
        foreach (var berry in Berries.Take(3))
        {
            patch.plates.AddStrawberry(berry, default);
            patch.plates.CheckStrawberryTotal(berry);
            MeasureSpeech(.3f);
        }

        MeasureSpeech(4);

        NumberReader numbers = new(voice);
        Assert.Equal(new[] { 1, 2, 3 }.Sum(number => numbers[number]!.Seconds), spokenSeconds, .2);

        void MeasureSpeech(float seconds)
        {
            double end = Time.Now + seconds;
            while (Time.Now < end)
            {
                double before = Time.Now;
                play.Wait(.01f);
                if (voice.IsPlaying) spokenSeconds += Time.Now - before;
            }
        }
    }

    // Taps the watering can until all plants are fully grown. The can then disappears.
    void WaterAllPlants()
    {
        for (int taps = 0; taps < 40 && patch.wateringCan.IsActiveAndEnabled; taps++) play.Tap(patch.wateringCan).Wait(2);
    }
}

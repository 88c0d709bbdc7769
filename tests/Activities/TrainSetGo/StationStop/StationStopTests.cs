using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the guests, queues and tappable objects of the station stop.</summary>
public sealed class StationStopTests : StationStopFixture
{
    [Fact]
    public void Five_guests_queue_for_food_and_the_others_for_the_toilet()
    {
        Assert.Equal(station.trainStopTottles[..5], counter.tottleQueue);
        Assert.Equal(station.trainStopTottles[5..], toilet.tottleQueue);
    }

    [Fact]
    public void Everything_at_the_station_stop_can_be_touched_in_every_window_size()
    {
        string[] names = ["Bell", "Till", "Juicer", "Cook", "Toilet door", "Chain", "Flowers", "Dog",
            .. counter.tottleQueue.Select(guest => guest.Name)];
        foreach (var (width, height) in new[] { (1024, 768), (1440, 720), (1280, 720) })
        {
            Screen.Resize(width, height);
            play.Wait(1.5f);
            Assert.All(names, name => play.GetTouchPoint(name));
        }
    }

    [Theory]
    [InlineData("Till", SFX.sfx_cash_register)]
    [InlineData("Juicer", SFX.tsg_brick_orange_squeeze)]
    [InlineData("Flowers", SFX.tsg_flower_spin)]
    public void Objects_on_the_counter_react_to_taps(string name, string sound)
    {
        play.Tap(name);

        Assert.True(Sound.IsPlaying(sound));
    }

    [Fact]
    public void Flowers_that_are_tapped_while_they_spin_face_the_player_again_afterwards()
    {
        var top = play.Find<TappableFlower_PSTP>("Flowers").topFlower!;
        play.Tap("Flowers");
        // A second tap must not start a new rotation from the current angle, because the flowers would end up facing away from the player.
        for (int spin = 0; spin < 2; spin++)
        {
            play.Wait(.2f).Tap("Flowers").Wait(.05f);
            Assert.True(Angle.Between(top.Forward, Vector3.UnitZ) > 5);
            play.Wait(1.1f);
            Assert.Equal(0, Angle.Between(top.Forward, Vector3.UnitZ), .5f);
        }
    }

    [Fact]
    public void The_server_waves_after_a_pause() => play.WaitUntil(() => counter.server!.CurrentState is WavingState, timeout: 12);

    [Fact]
    public void Many_orders_in_a_row_neither_pile_up_food_nor_make_guests_overlap()
    {
        HashSet<TSG_Tottle> servedGuests = [];
        for (int i = 0; i < 60; i++)
        {
            play.Tap("Bell").Wait(1.4f);
            servedGuests.UnionWith(station.trainStopTottles.Where(static guest => guest.IsHoldingProp));
            Assert.InRange(FoodItems.Count, 0, station.trainStopTottles.Count + 1);
            var idleGuests = station.trainStopTottles.FindAll(static guest => guest.IsIdle);
            Assert.All(idleGuests, guest => Assert.DoesNotContain(idleGuests,
                other => other != guest && Vector3.Distance(guest.Transform.Position, other.Transform.Position) < .8f));
        }
        Assert.InRange(servedGuests.Count, 5, 7);
    }
}

namespace Mobbi.ConstructionSite.Tests;

public sealed class LunchTableTests : LunchFixture
{
    [Fact]
    public void Workers_without_a_seat_for_their_meal_wait_side_by_side()
    {
        for (int second = 0; second < 60; second++)
        {
            ServeFirstInQueue();
            play.Wait(1);
        }

        var waiting = controller.WorkersAtLunch.Where(static worker => worker.SnapPeg is null).ToList();
        Assert.Equal(2, waiting.Count);
        Assert.InRange(Vector3.Distance(waiting[0].Transform.Position, waiting[1].Transform.Position), .7f, 1.3f);
    }

    [Fact]
    public void A_worker_finishes_a_bite_even_if_he_is_tapped_repeatedly()
    {
        var eater = SendWorkerForFirstMeal();
        play.WaitUntil(() => eater.IsSittingBehindTable() && eater.HeldFood is not null);

        for (int i = 0; i < 8 && eater.BitesTaken == 0; i++)
        {
            eater.OnTap(new());
            play.Wait(.5f);
        }

        Assert.Equal(1, eater.BitesTaken);
    }

    [Fact]
    public void A_worker_who_has_finished_leaves_the_table_even_if_he_was_put_on_another_stool()
    {
        var eater = SendWorkerForFirstMeal();
        play.WaitUntil(() => eater.BitesTaken == 1).Wait(1);
        eater.OnTap(new());
        play.WaitUntil(eater.IsFed).Wait(.5f);
        var freeSeat = controller.table.sitPegs.First(seat => seat.AttachedItem is null);
        play.Drag(eater.Name, freeSeat.Transform.Position + new Vector3(0, .8f, 0)).Wait(.5f);
        Assert.Same(freeSeat, eater.SnapPeg);
        play.WaitUntil(() => !eater.IsSittingBehindTable(), timeout: 12);
    }

    [Fact]
    public void A_slowly_turned_parasol_makes_a_sound()
    {
        const string Spin = "parasol_spin";
        var parasol = Scenes.FindAll<SpinningParasol>().First();
        var position = TestScene.GetPixel(parasol.Transform.Position + new Vector3(0, 3.1f, 0));

        var finger = play.Touch(position);
        play.Wait(.1f);
        Assert.False(Sound.IsPlaying(Spin, parasol.Transform));
        finger.MoveTo(position + new Vector2(30, 0), seconds: .5f);

        Assert.True(Sound.IsPlaying(Spin, parasol.Transform));
    }

    /// <summary>Waits until a meal is served, and returns the worker who fetches it and eats it at the table.</summary>
    WorkerAtLunch SendWorkerForFirstMeal()
    {
        play.WaitUntil(() => controller.foodStall.ServedFood is not null);
        var worker = controller.WorkersAtLunch[0];
        worker.GrabFoodFromFoodStall();
        return worker;
    }
}

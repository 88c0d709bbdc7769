namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomTests
{
    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    [Fact]
    public void The_first_visit_is_at_night_with_a_parent_on_the_stool()
    {
        Assert.False(Room.IsDay);
        Assert.Equal(Room.stoolPeg, Room.Parent!.Seat);
    }

    [Fact]
    public void The_second_visit_is_by_day_with_the_pug_instead_of_a_parent()
    {
        play.ReloadBedroomByDay();

        Assert.True(Room.IsDay);
        Assert.Equal([Room.kid], Room.Characters);
        Assert.True(Room.pug.IsVisible);
    }

    [Fact]
    public void Taps_with_a_sliding_finger_give_the_book_to_the_parent_and_do_not_take_it_away()
    {
        var book = Room.storyBook.Transform;

        for (int tap = 0; tap < 2; tap++)
        {
            play.TapWithSlidingFinger(book.Position, restSeconds: 1).Wait(1);
            Assert.True(Room.Parent!.IsHoldingBook);
        }
    }
}

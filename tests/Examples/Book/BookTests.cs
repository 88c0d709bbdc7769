/*
 * Checks the book as a row of pages that wraps round. One test tells day from night by what can be
 * seen, one photographs each swipe half-way and compares it with both pages, and one lets a seeded
 * child play before moving on. The pictures need stopped time, and the last test needs the
 * pointers back before it moves the row.
 */
using Mobbi;
using SkiaSharp;

namespace Toybox.Examples.Tests;

public sealed class BookTests
{
    [Fact]
    public void The_stars_belong_to_the_night_and_the_sun_to_the_day()
    {
        Book.Register();
        var play = Play.Open(PlaySet.WayTo("Examples/Book/Bedroom")).Run(2);
        Assert.Equal((false, true), (IsSeen("Sun"), IsLitByStars()));
        // Round the other way.
        play.Tap("Left arrow").Run(2);
        Assert.Equal((true, false), (IsSeen("Sun"), IsLitByStars()));

        static bool IsSeen(string name) => Scenes.FindObject(name)!.Get<Renderer>()!.IsVisible;

        static bool IsLitByStars() => Camera.Main!.Shows(BedroomController.Instance!.stars.Object);
    }

    [Fact]
    public void Half_way_through_each_swipe_the_picture_is_one_half_of_each_page()
    {
        Book.Register();
        using var photo = new Photo(Quality.Low);
        var play = Play.Open(PlaySet.WayTo(Book.Name)).Run(2);
        var row = TransitionSystem.Instance!;
        // On the last pass page + 1 equals SceneCount, so the swipe beyond the last index is
        // compared too.
        for (int page = 0; page < row.SceneCount; page++)
        {
            // Portraits are painted one in a frame.
            for (int frame = 0; frame < 4; frame++) TakeAt(page).Dispose();
            using SKBitmap left = TakeAt(page), right = TakeAt(page + 1), both = TakeAt(page + .5f);
            if (Environment.GetEnvironmentVariable("TOYBOX_PICTURES") is { } folder) PictureFile.Save(both, Path.Combine(folder, $"Book-swipe-{page + 1}.jpg"));
            // The left half of the mixed picture shows the right half of the left page: its pixel
            // x is pixel x + Width / 2 there.
            Assert.InRange(Difference(both, 0, left, both.Width / 2), 0, .5);
            Assert.InRange(Difference(both, both.Width / 2, right, 0), 0, .5);

            // TakeAt left the row at page + .5 and time stopped. Both are put right before the
            // arrow is tapped.
            row.SetFloatTransitionValue(page);
            Time.Scale = 1;
            play.Run(.1f).Tap("Right arrow").Run(3);
        }

        // Stops time, so that pictures differ by the swipe and not by movement, and hides the
        // buttons for the photo only. The caller disposes the picture.
        SKBitmap TakeAt(float value)
        {
            Time.Scale = 0;
            Scenes.FindObject("Buttons")!.IsActive = false;
            row.SetFloatTransitionValue(value);
            play.Run(Time.Step);
            var picture = photo.Take();
            Scenes.FindObject("Buttons")!.IsActive = true;
            return picture;
        }

        // Of half a picture each, in 255ths of green.
        static double Difference(SKBitmap one, int left, SKBitmap other, int otherLeft) =>
            (from x in Enumerable.Range(0, one.Width / 2)
             from y in Enumerable.Range(0, one.Height / 16)
             select Math.Abs(one.GetPixel(x + left, 16 * y).Green - other.GetPixel(x + otherLeft, 16 * y).Green)).Average();
    }

    [Fact]
    public void However_a_child_plays_the_view_can_always_move_on()
    {
        Examples.Register();
        World.Start();
        Scenes.Load(PlaySet.WayTo(Book.Name));
        var child = new Child(7);
        for (int i = 0; i < 15; i++)
        {
            Pointers.Player = child;
            World.Run(10);
            // The child goes first, then its held fingers, so that nothing new is pressed while
            // the row comes to rest.
            Pointers.Player = null;
            Pointers.CancelAll();
            World.Focus(true);
            World.Run(3);
            var system = TransitionSystem.Instance!;
            int before = system.currentTransitionIndex;
            Assert.Equal(before, system.floatTransitionValue, .001f);
            system.TransitionRight();
            World.Run(3);
            // Index 4 is followed by (4 + 1) % 5 = 0.
            Assert.Equal((before + 1) % 5, system.currentTransitionIndex);
        }
    }
}

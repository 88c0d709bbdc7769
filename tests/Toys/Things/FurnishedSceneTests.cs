using Mobbi;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests.Things;

public sealed class FurnishedSceneTests
{
    [Fact]
    public void Objects_are_placed_relative_to_the_current_origin_and_face_the_camera()
    {
        World.Start();
        var stall = Scenes.Open(new StallScene());
        Assert.Equal(new(4, 1, 2), stall.counter!.Position);
        Assert.Equal(180, stall.counter.EulerAngles.Y, .01f);
        Assert.True(Vector3.Distance(new(5, 2, 2), stall.shelf!.Position) < .001f, $"{stall.shelf.Position}");
        Assert.Equal(new(1, 0, 0), stall.beside!.Position);
        Assert.Equal("vo_character_kid_hello", stall.keeper!.hiClip!.Name);
    }

    sealed class StallScene : SubScene
    {
        public Transform? counter;
        public Transform? shelf;
        public Transform? beside;
        public Human? keeper;

        protected override void Build()
        {
            using (WithOrigin(new(4, 0, 2)))
            {
                counter = AddMarker("Counter", new(0, 1, 0));
                using (WithParent(counter)) shelf = AddMarker("Shelf", new(-1, 1, 0));
                keeper = AddRoundPerson<Human>(Characters.Mei);
            }
            beside = AddMarker("Beside it", new(1, 0, 0));
        }
    }
}

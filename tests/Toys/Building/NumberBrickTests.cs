using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class NumberBrickTests
{
    readonly PlaySession play = PlaySession.Open<BuildingRoom>();

    // Pictures of the numbers from 0 to 3.
    readonly Texture[] numbers = [CreatePicture(), CreatePicture(), CreatePicture(), CreatePicture()];

    [Fact]
    public void Tap_on_a_number_brick_plays_its_number()
    {
        var soundSource = AddBrick(numbers[2]);

        play.Tap("Number");

        Assert.True(soundSource.IsPlaying);
    }

    [Fact]
    public void Long_press_on_a_number_brick_plays_nothing()
    {
        var soundSource = AddBrick(numbers[2]);

        play.Hold("Number", seconds: .5f);

        Assert.False(soundSource.IsPlaying);
    }

    [Fact]
    public void Tap_on_a_brick_with_another_picture_plays_nothing()
    {
        var soundSource = AddBrick(CreatePicture());

        play.Tap("Number");

        Assert.False(soundSource.IsPlaying);
    }

    static Texture CreatePicture() => Texture.FromPixels(width: 1, height: 1, new byte[4]);

    // Adds a brick with a picture on its front, and returns its sound source.
    SoundSource AddBrick(Texture picture)
    {
        var brick = new SceneObject(name: "Number");
        brick.Transform.Position = new(0, 3, 0);
        brick.Add<BoxCollider>();
        brick.Add<ModelRenderer>().Properties.Set(Surface.Decal, picture);
        var soundSource = brick.Add<SoundSource>();
        brick.Add<NumberCallBlock>(block =>
        {
            block.soundSource = soundSource;
            block.numberTextures = numbers;
        });
        play.Wait(.1f);
        return soundSource;
    }
}

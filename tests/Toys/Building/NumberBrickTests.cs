using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class NumberBrickTests
{
    readonly PlaySession play = PlaySession.Open<BuildingRoom>();

    [Theory]
    [InlineData(true, .1f, true)]
    [InlineData(true, .5f, false)]
    [InlineData(false, .1f, false)]
    public void Tap_on_a_number_brick_plays_its_number(bool isNumber, float seconds, bool speaks)
    {
        Texture[] prints = [.. Enumerable.Range(0, 4).Select(static _ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];
        var brick = new SceneObject(name: "Number");
        brick.Transform.Position = new(0, 3, 0);
        brick.Add<BoxCollider>();
        brick.Add<ModelRenderer>().Properties.Set(Surface.Decal,
            isNumber ? prints[2] : Texture.FromPixels(width: 1, height: 1, new byte[4]));
        var soundSource = brick.Add<SoundSource>();
        brick.Add<NumberCallBlock>(block =>
        {
            block.soundSource = soundSource;
            block.numberTextures = prints;
        });
        play.Wait(.1f).Hold("Number", seconds);
        Assert.Equal(speaks, soundSource.IsPlaying);
    }
}

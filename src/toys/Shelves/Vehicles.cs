namespace Toybox.Toys;

// Whatever drives, floats and flies.
public partial class Toy
{
    public static Toy Tractor(Colour? body = null, Colour? trim = null) => Once((nameof(Tractor), body, trim), () => new()
    {
        Name = "Tractor",
        Puppet = Tractors.Tractor(body ?? Palette.Ocean, trim ?? Palette.Honey),
        Plays = RideClips.Chugging,
        Spots = [new(SpotKind.Seat, Tractors.Seat, On: Joint.Body)],
    });
}

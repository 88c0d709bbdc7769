namespace Mobbi.AnimalNurturing;

/// <summary>Pictures of the pet's wishes. The thought bubble and the brick that grants a wish show the same picture.</summary>
static class WishPictures
{
    static readonly Texture[] pictures = [.. Enum.GetValues<Wish>().Select(static wish => CreatePicture(GetToy(wish)))];

    public static Texture Alarm { get; } = CreatePicture(Toy.AlarmClock());

    public static Texture Sun { get; } = CreatePicture(Toy.Sun());

    public static Texture Moon { get; } = CreatePicture(Toy.Moon());

    public static Texture GetPicture(Wish wish) => pictures[(int)wish];

    /// <summary>Returns the prefab of the object that represents a wish, such as a banana.</summary>
    public static IPrefab GetToy(Wish wish) => wish switch
    {
        Wish.Banana => Toy.Banana(),
        Wish.Broccoli => Toy.Broccoli(),
        Wish.Pear => Toy.Pear(),
        Wish.Soup => Toy.Soup(new Colour(0xB8322A), Palette.Honey),
        Wish.Soap => Toy.Soap(Palette.Blossom),
        Wish.Shower => BathroomToys.ShowerHead,
        Wish.Toilet => Toy.Toilet(Palette.Honey),
        Wish.ToothBrush => Toy.Toothbrush(Palette.Poppy),
        Wish.Toy => Toy.TeddyBear(),
        _ => Toy.Bed(Palette.Ocean, Palette.Sky),
    };

    static Texture CreatePicture(IPrefab toy) => new Portrait(toy) { OutlineWidth = 5, Margin = .06f }.CreateTexture();
}

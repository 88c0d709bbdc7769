using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Buttons of a <see cref="BrickMenu"/>, which the player taps or drags from to get a brick.</summary>
/// <param name="createBrick">Creates the brick prefab for a shape and colour, which is instantiated for each brick from the menu.</param>
sealed class BrickMenuButtons(Func<BrickShape, Colour, KiroBrick> createBrick)
{
    const float SlotSize = BrickMenu.SlotSize;

    public List<BrickUIElement> All { get; } = [];

    public void Add<TButton>(UiRect content, IReadOnlyList<BrickMenuItem> items, int columns)
        where TButton : AlternatingColorBrickUIElement, new()
    {
        foreach (var (i, item) in items.Index())
        {
            var slot = AddSlot(content, item.Shape.Name, column: i % columns, row: i / columns);
            BrickUIElement button = item.Prints is { } prints
                ? AddPrintButton(slot, item, prints) : AddColourButton<TButton>(slot, item);
            button.brickPrefab = createBrick(item.Shape, item.Colours[0]).Object;
            button.brickPrefab.IsActive = false;
            slot.Add<UiButton>().Clicked += button.OnTap;
            All.Add(button);
        }
    }

    static UiRect AddSlot(UiRect content, string brickName, int column, int row)
    {
        const float Gap = 8;
        var slot = content.AddChild($"{brickName} menu item", new(SlotSize - Gap), default, new(0, 1));
        slot.Pivot = new(.5f);
        slot.AnchoredPosition = new Vector2(column + .5f, -(row + .5f)) * SlotSize;
        return slot;
    }

    static TButton AddColourButton<TButton>(UiRect slot, BrickMenuItem item) where TButton : AlternatingColorBrickUIElement, new()
    {
        var button = slot.Add<TButton>();
        button.brickColors = [.. item.Colours];
        button.brickImages = [.. item.Colours.Select(colour => BrickThumbnail.Create(item.Shape, colour))];
        button.buttonImage = AddPicture(slot, button.brickImages[0]);
        return button;
    }

    static AlternatingBrickUIElement AddPrintButton(UiRect slot, BrickMenuItem item, Texture[] prints)
    {
        var button = slot.Add<AlternatingBrickUIElement>();
        button.alternatingTextures = prints;
        button.alternatingSprites = [.. prints.Select(print => BrickThumbnail.Create(item.Shape, item.Colours[0], print))];
        button.buttonImage = AddPicture(slot, button.alternatingSprites[0]);
        return button;
    }

    static UiImage AddPicture(UiRect slot, Texture picture)
    {
        var image = slot.Add<UiImage>();
        image.Texture = picture;
        return image;
    }
}

namespace Mobbi.CreativeBuilding;

/// <summary>The menu at the right edge: two columns of bricks that a finger or two arrows move up and down.</summary>
sealed class BrickMenu(Scene scene, UiRoot root)
{
    const float Slot = 108, Border = 10, ArrowSize = 84, WindowHigh = 5 * Slot - 20;

    const int Columns = 2;

    public const float Wide = Columns * Slot + 2 * Border;

    static readonly Picture[] numbers = [.. Enumerable.Range(1, 10).Select(static number =>
        Picture.Draw(128, 128, canvas => canvas.Write($"{number}", 64, 0, 92, Palette.Night)))];

    public WobbleController Add(FreeBuilding building)
    {
        var shelf = root.Rect.AddPanel("Menu", Palette.Straw.Mix(Palette.Milk, .45f), new(Wide + 40, 2000), new(40, 0), new(1, .5f)).Rect;
        var window = shelf.Add("Window", new(Columns * Slot, WindowHigh), new(Border, 0), new(0, .5f));
        window.With<UiImage>().Colour = Tint.Clear;
        window.With<UiMask>();
        float length = (BrickBox.Shapes.Length + Columns - 1) / Columns * Slot;
        var content = window.Add("Bricks", new(Columns * Slot, length), default, new(.5f, 1));

        var strip = window.With<MultiEventMultiTouchScrollRect>();
        strip.Content = content;
        var dragOut = window.With<DragOutController>();
        dragOut.scrollRect = strip;
        dragOut.menuWrapperRect = shelf;
        dragOut.dragOutDir = DragOutController.DragOutDir.Left;
        var arrows = window.With<ArrowMenuScroll>();
        arrows.menuOptionsRect = content;
        arrows.scrollMin = 0;
        arrows.scrollMax = length - WindowHigh;
        AddArrow(shelf, "Up arrow", 1).Clicked += arrows.ArrowUpClicked;
        AddArrow(shelf, "Down arrow", -1).Clicked += arrows.ArrowDownClicked;

        var wobble = window.With<MenuInvitation>();
        wobble.building = building;
        wobble.aSource = building.aSource;
        wobble.promptClip = Sound.Clip("brick_prompt");
        for (int i = 0; i < BrickBox.Shapes.Length; i++) wobble.AddElement(AddSlot(content, i));
        return wobble;
    }

    static UiButton AddArrow(UiRect shelf, string name, int way)
    {
        Vector2 place = new((Wide - ArrowSize) / 2, way * (WindowHigh / 2 + ArrowSize / 2 + 6));
        var arrow = shelf.AddRoundButton(name, UiPictures.Arrow, Palette.Ocean, ArrowSize, place, new(0, .5f));
        arrow.Object.Find("Sign")!.Transform.LocalAngles = new(0, 0, 90 * way);
        return arrow;
    }

    static Picture PictureOf(BrickShape shape, Colour colour, Picture? print = null) =>
        new Portrait { Width = 160, Yaw = 18, Pitch = 16, Margin = shape.Wide > 2 ? .02f : .13f, Dress = thing =>
        {
            var look = thing.Child(shape.Name).With<ModelRenderer>();
            look.Model = shape.Model;
            look.Colour = colour;
            look.Values.Set(Surface.Decal, print);
        } }.Take();

    BrickUIElement AddSlot(UiRect content, int index)
    {
        var shape = BrickBox.Shapes[index];
        var slot = content.Add($"{shape.Name} in the menu", new(Slot - 8), default, new(0, 1));
        slot.Pivot = new(.5f);
        slot.AnchoredPosition = new Vector2(index % Columns + .5f, -(index / Columns + .5f)) * Slot;
        var image = slot.With<UiImage>();
        BrickUIElement element = shape == BrickBox.Counter ? AddNumbers(image) : AddColours(image, shape, [.. BrickBox.ColoursOf(index)]);
        slot.With<UiButton>().Clicked += element.OnTap;
        return element;
    }

    AlternatingPrefabBrickUIElement AddColours(UiImage image, BrickShape shape, Colour[] colours)
    {
        var element = image.With<AlternatingPrefabBrickUIElement>();
        element.buttonImage = image;
        element.alternatingPrefabs = [.. colours.Select(colour => AddTemplate(shape, colour))];
        element.alternatingSprites = [.. colours.Select(colour => PictureOf(shape, colour))];
        image.Picture = element.alternatingSprites[0];
        return element;
    }

    AlternatingBrickUIElement AddNumbers(UiImage image)
    {
        var element = image.With<AlternatingBrickUIElement>();
        element.buttonImage = image;
        element.brickPrefab = AddTemplate(BrickBox.Counter, Palette.Honey);
        element.alternatingTextures = numbers;
        element.alternatingSprites = [.. numbers.Select(static number => PictureOf(BrickBox.Counter, Palette.Honey, number))];
        image.Picture = element.alternatingSprites[0];
        var voice = element.brickPrefab.With<NumberCallBlock>();
        voice.aSource = voice.With<SoundSource>();
        voice.numberTextures = numbers;
        return element;
    }

    SceneObject AddTemplate(BrickShape shape, Colour colour)
    {
        var template = BrickBox.Make(scene, shape, colour).Object;
        template.IsActive = false;
        return template;
    }
}

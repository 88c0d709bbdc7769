using Toybox.Toys.Effects;

namespace Mobbi.FoodFun;

/// <summary>Extension methods that create the order sheet and its stars on a canvas, at the size of the small sheet.</summary>
static class OrderSheetLayout
{
    static readonly Vector2 size = new(310, 180);

    /// <summary>Creates the inactive order sheet with its stars.</summary>
    /// <param name="emblem">Picture on the small sheet.</param>
    public static CakeAwayUIController AddOrderSheet(this UiRect canvas, Texture emblem)
    {
        var star = new Portrait(Toy.Star()) { Yaw = 0, Pitch = 0 }.CreateTexture();
        var sheet = canvas.Object.Add<CakeAwayUIController>();
        sheet.orderSheetStartPoint = canvas.AddChild("Corner", position: new(-200, -130), anchor: new(1, 1), size: Vector2.Zero);
        sheet.orderSheetCenterPoint = canvas.AddChild("Middle", position: new(0, -70), size: Vector2.Zero);
        var board = AddBoard(canvas, sheet);
        sheet.smallOrderSheetSprite = AddSmallSheet(board, emblem);
        var large = board.AddChild("Large", size);
        sheet.largeOrderSheet = large.Object;
        sheet.customerOrdersList = [.. Enumerable.Range(0, 5).Select(_ => AddEntry(large, star))];
        sheet.orderSheetCloseButton = AddCloseButton(board);

        AddStars(canvas, sheet, star);
        board.Object.IsActive = false;
        large.Object.IsActive = false;
        sheet.orderSheetCloseButton.IsActive = false;
        sheet.starCollectableBlocker.IsActive = false;
        sheet.collectedStar.Object.IsActive = false;
        return sheet;
    }

    /// <summary>
    /// Adds the clipboard of the order sheet with its paper. A touch on the clipboard enlarges or shrinks the order sheet.
    /// </summary>
    static UiRect AddBoard(UiRect canvas, CakeAwayUIController sheet)
    {
        var board = AddPlate(canvas, "Order sheet", Palette.Plum, size, default).Rect;
        sheet.orderSheet = board;
        board.Object.Add<PointerRelay>().Down = _ => sheet.Toggle();
        AddPlate(board, "Paper", Palette.Milk, size, default).Rect.FillParent(new(7));
        AddPlate(board, "Clip", Palette.Honey, new(80, 24), new(0, 84));
        return board;
    }

    /// <summary>Adds the picture on the small order sheet: a cake beside three lines of text.</summary>
    static UiGroup AddSmallSheet(UiRect board, Texture emblem)
    {
        // The picture must not receive touches, because it is invisible on the large order sheet and would block the van.
        var picture = board.AddChild("Small", size).Object.Add<UiGroup>(static group => group.BlocksTouches = false);
        var parent = picture.Require<UiRect>();
        parent.AddImage("Cake", emblem, new(135), new(-75, -8));
        for (int line = 0; line < 3; line++) AddPlate(parent, "Line", Palette.Blossom, new(120, 20), new(60, 32 - 40 * line));
        return picture;
    }

    static SceneObject AddCloseButton(UiRect board)
    {
        var button = board.AddImage("Close", UiTextures.Disc, new(46), anchor: new(1, 0));
        button.Rect.Pivot = new(.5f);
        button.Rect.AnchoredPosition = new(-9, 10);
        button.Colour = Palette.Leaf;
        button.Rect.AddImage("Sign", UiTextures.Tick, new(30));
        return button.Object;
    }

    static void AddStars(UiRect canvas, CakeAwayUIController sheet, Texture star)
    {
        var blocker = canvas.AddChild("Blocker").FillParent().Object;
        blocker.Add<UiImage>(static image => image.Colour = ((RgbaColour)Palette.Plum).WithAlpha(.06f));
        blocker.Add<PointerRelay>();
        sheet.starCollectableBlocker = blocker;
        sheet.starCollectables =
            [.. new[] { -2, 0, 2, -1, 1 }.Select(column => AddStar(canvas, star, new(column * 270, 385 - 18 * column * column)))];
        sheet.collectedStar = canvas.AddImage("Collected star", star, new(260)).Rect;
        sheet.collectedStar.Require<UiImage>().ReceivesTouches = false;
    }

    static CustomerOrder AddEntry(UiRect parent, Texture star)
    {
        var card = AddPlate(parent, "Order", Palette.Blossom.Mix(Palette.Milk, .6f), new(CustomerOrder.Width, 128), new(0, -2)).Rect;
        var pictures = card.AddChild("Pictures", card.Size);
        var entry = card.Object.Add<CustomerOrder>();
        entry.pictures = pictures.Object.Add<UiGroup>();
        entry.customerSprite = pictures.AddImage("Face", star, new(54), new(0, 29));
        entry.orderSprite = pictures.AddImage("Cake", star, new(52), new(0, -30));
        entry.star = pictures.AddImage("Served", star, new(36), new(12, -46)).Object;
        return entry;
    }

    static StarCollection AddStar(UiRect parent, Texture texture, Vector2 position)
    {
        var slot = parent.AddChild("Star", Vector2.Zero, position).Object.Add<StarCollection>();
        var star = slot.Require<UiRect>().AddImage("Picture", texture, new(280)).Rect;
        slot.star = star.Transform;
        slot.starShines = [.. Enumerable.Range(0, 4).Select(_ => star.AddImage("Shine", FireworkEffects.Twinkle, new(64)).Transform)];
        slot.Object.IsActive = false;
        return slot;
    }

    static UiImage AddPlate(UiRect parent, string name, Colour colour, Vector2 size, Vector2 position)
    {
        var plate = parent.AddPanel(name, colour, size, position);
        plate.SliceScale = MathF.Min(.25f, size.Y / 140);
        return plate;
    }
}

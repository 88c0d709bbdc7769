using static Mobbi.PlayHouse.Furnishing;

namespace Mobbi.PlayHouse;

/// <summary>Furniture that more than one room has.</summary>
static class HouseModels
{
    public static readonly Model Tap = Model.Of(static b =>
    {
        b.In(Steel).Coin(.1f, .08f, .03f, 16);
        b.Tube(.055f, 10, Drawing.Smooth([new(0, 0, 0), new(0, .3f, 0), new(0, .43f, -.15f), new(0, .4f, -.3f), new(0, .28f, -.34f)], 3));
        b.Tube(.035f, 8, new(0, .35f, -.02f), new(0, .54f, -.02f));
        b.Paint = Paint.Tinted;
        b.Tube(.045f, 8, new(-.14f, .56f, -.02f), new(.14f, .56f, -.02f));
        b.Tube(.045f, 8, new(0, .56f, -.16f), new(0, .56f, .12f));
        b.Ball(new(0, .58f, -.02f), .075f, 4);
    });

    /// <summary>One unit long, downwards.</summary>
    public static readonly Model Jet =
        Model.Of(static b => b.In(Water).Tube(9, t => .04f + .03f * t, new(0, 0, 0), new(0, -.5f, 0), new(0, -1, 0)));

    public static readonly Model SteamMouth = Model.Of(static b => b.Ball(default, new Vector3(.5f, .05f, .5f), 3));

    /// <summary>Its front is at its origin and looks along z.</summary>
    public static readonly Model Drawer = Model.Of(static b =>
    {
        b.Block(new(.92f, .46f, .09f), .04f);
        b.Both(.39f, x => b.Block(x, .04f, -.4f, new(.05f, .34f, .8f), .02f));
        b.Block(0, .03f, -.4f, new(.8f, .05f, .8f), .02f);
        using (b.At(0, .23f, .08f)) b.In(Palette.Milk).Extrude(Symbols.Star(b, .15f), .08f, .03f);
    });

    /// <summary>The frame of a window or a glazed door, hinged at its right.</summary>
    public static Model Sash(float wide, float high, int rows, Colour colour) => Model.Of(b =>
    {
        using var _ = b.At(-wide / 2, 0, 0);
        b.In(colour).Extrude(Symbols.Box(b, wide, high, .06f), .09f, .03f, Symbols.Box(b, wide - .26f, high - .26f, .05f, .13f));
        b.Block(new(.06f, high, .06f), .02f);
        for (int row = 1; row < rows; row++) b.Box(0, high * row / rows, 0, new(wide - .1f, .06f, .06f), .02f);
        b.In(Palette.Honey).Ball(new(.07f - wide / 2, high * .45f, -.1f), .08f, 4);
    });

    /// <summary>A cupboard whose drawer is at that height, with a shelf below if there is room.</summary>
    public static Model Chest(float drawerAt, Colour colour) => Model.Of(b =>
    {
        b.In(colour).Block(new(1.1f, drawerAt + .54f, .8f), .06f);
        b.In(Palette.Milk).Block(0, drawerAt + .52f, 0, new(1.24f, .09f, .92f), .04f);
        b.In(colour.Mix(Palette.Night, .5f)).Block(0, drawerAt + .03f, -.37f, new(.84f, .4f, .08f), .02f);
        if (drawerAt < .4f) return;
        b.In(colour.Mix(Palette.Milk, .35f)).Block(0, .1f, -.4f, new(.9f, drawerAt - .18f, .06f), .03f);
        b.In(Palette.Milk).Ball(new(.3f, drawerAt * .55f, -.46f), .05f, 3);
    });

    public static Model Shelf(float wide) => Model.Of(b =>
    {
        b.In(Palette.Milk).Block(0, -.08f, 0, new(wide, .08f, .5f), .03f);
        b.Both(wide / 2 - .2f, x => b.Block(x, -.28f, .14f, new(.07f, .22f, .22f), .03f));
    });
}

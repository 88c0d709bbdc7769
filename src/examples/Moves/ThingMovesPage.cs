namespace Toybox.Examples;

/// <summary>How things move that have no joints, and some that have.</summary>
sealed class ThingMovesPage : MovesPage
{
    protected override void Build()
    {
        Toy pumpkin = Thing("Pumpkin", Model.Of(b => b.Pumpkin())), carrot = Thing("Carrot", Model.Of(b => b.Carrot())),
            hay = Thing("Hay", Model.Of(b => b.HayRoll())),
            flower = Thing("Flower", Model.Of(b => b.Flower(Palette.Blossom, Palette.Honey)));
        var box = new Toy { Name = "Box", Puppet = Box(), Controller = ThingMoves.Any };
        Show(box, ThingClips.Open);
        Show(box, ThingClips.Close);
        Show(box, ThingClips.Play);
        Show(pumpkin, ThingClips.Wobble);
        Show(pumpkin, ThingClips.Pulse);
        Show(hay, ThingClips.Spin);
        Show(pumpkin, ThingClips.Appear);
        Show(pumpkin, ThingClips.Vanish);
        Show(carrot, ThingClips.Bounce);
        Show(pumpkin, ThingClips.Held);
        Show(pumpkin, ThingClips.Released);
        Show(flower, ThingClips.Shake);
        Frame();
    }

    static Toy Thing(string name, Model model) => new() { Name = name, Model = model, Controller = ThingMoves.Any };

    static RiggedModel Box()
    {
        var toy = new RiggedModel { UnitSize = 1 };
        toy.AddBone(Joint.Body, Joint.Root, default);
        toy.Add(Joint.Body, Model.Of(b => { b.Paint = Palette.Ocean.Shine(.5f); b.Block(new(1.3f, .9f, 1.1f), .08f); }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, .9f, -.55f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            b.Paint = Palette.Honey.Shine(.5f);
            using (b.At(0, 0, .55f)) b.Block(new(1.4f, .28f, 1.2f), .1f);
        }));
        return toy;
    }
}

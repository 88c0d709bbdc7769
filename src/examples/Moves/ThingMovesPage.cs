namespace Toybox.Examples;

/// <summary>How things move that have no joints, and some that have.</summary>
sealed class ThingMovesPage : MovesPage
{
    protected override void Build()
    {
        Toy pumpkin = Thing("Pumpkin", Model.Of(mesh => mesh.Pumpkin())), carrot = Thing("Carrot", Model.Of(mesh => mesh.Carrot())),
            hay = Thing("Hay", Model.Of(mesh => mesh.HayRoll())),
            flower = Thing("Flower", Model.Of(mesh => mesh.Flower(Palette.Blossom, Palette.Honey)));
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
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.Add(Joint.Body, Model.Of(mesh => { mesh.Paint = Palette.Ocean.Shine(.5f); mesh.Block(new(1.3f, .9f, 1.1f), .08f); }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .9f, -.55f));
        model.Add(Joint.Lid, Model.Of(mesh =>
        {
            mesh.Paint = Palette.Honey.Shine(.5f);
            using (mesh.At(0, 0, .55f)) mesh.Block(new(1.4f, .28f, 1.2f), .1f);
        }));
        return model;
    }
}

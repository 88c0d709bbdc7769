namespace Toybox.Examples;

/// <summary>Page with animations of objects, most of which have no joints.</summary>
sealed class ThingMovesPage : MovesPage
{
    protected override void Build()
    {
        Toy pumpkin = CreateToy("Pumpkin", Model.Create(mesh => mesh.Pumpkin()));
        Toy carrot = CreateToy("Carrot", Model.Create(mesh => mesh.Carrot()));
        Toy hay = CreateToy("Hay", Model.Create(mesh => mesh.HayRoll()));
        Toy flower = CreateToy("Flower", Model.Create(mesh => mesh.Flower(Palette.Blossom, Palette.Honey)));
        var box = new Toy { Name = "Box", Puppet = CreateBox(), Controller = ThingMoves.Default };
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
        FrameCamera();
    }

    static Toy CreateToy(string name, Model model) => new() { Name = name, Model = model, Controller = ThingMoves.Default };

    static RiggedModel CreateBox()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Ocean.Shine(.5f);
            mesh.AddBlock(new(1.3f, .9f, 1.1f), .08f);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .9f, -.55f));
        model.Add(Joint.Lid, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Honey.Shine(.5f);
            using (mesh.At(0, 0, .55f)) mesh.AddBlock(new(1.4f, .28f, 1.2f), .1f);
        }));
        return model;
    }
}

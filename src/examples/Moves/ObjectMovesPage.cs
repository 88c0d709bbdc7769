namespace Toybox.Examples;

/// <summary>Gallery page of object animations. Most of the objects have no joints.</summary>
sealed class ObjectMovesPage : MovesPage
{
    protected override void ShowClips()
    {
        Toy pumpkin = CreateToy("Pumpkin", Model.Create(mesh => mesh.AddPumpkin()));
        Toy carrot = CreateToy("Carrot", Model.Create(mesh => mesh.AddCarrot()));
        Toy hay = CreateToy("Hay", Model.Create(mesh => mesh.AddHayRoll()));
        Toy flower = CreateToy("Flower", Model.Create(mesh => mesh.AddFlower(Palette.Blossom, Palette.Honey)));
        var box = new Toy { Name = "Box", RiggedModel = CreateBox(), Controller = ObjectControllers.Default };
        Show(box, ObjectClips.Open);
        Show(box, ObjectClips.Close);
        Show(box, ObjectClips.Play);
        Show(pumpkin, ObjectClips.Wobble);
        Show(pumpkin, ObjectClips.Pulse);
        Show(hay, ObjectClips.Spin);
        Show(pumpkin, ObjectClips.Appear);
        Show(pumpkin, ObjectClips.Vanish);
        Show(carrot, ObjectClips.Bounce);
        Show(pumpkin, ObjectClips.Held);
        Show(pumpkin, ObjectClips.Released);
        Show(flower, ObjectClips.Shake);
    }

    static Toy CreateToy(string name, Model model) => new() { Name = name, Model = model, Controller = ObjectControllers.Default };

    static RiggedModel CreateBox()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Ocean.WithGloss(.5f);
            mesh.AddStandingBox(new(1.3f, .9f, 1.1f), edgeRadius: .08f);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .9f, -.55f));
        model.AddPart(Joint.Lid, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Honey.WithGloss(.5f);
            using (mesh.PushTransform(0, 0, .55f)) mesh.AddStandingBox(new(1.4f, .28f, 1.2f), edgeRadius: .1f);
        }));
        return model;
    }
}

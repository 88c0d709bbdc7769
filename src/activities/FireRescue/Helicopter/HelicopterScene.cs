namespace Mobbi.FireRescue;

sealed class HelicopterScene : SubScene
{
    public override float ToySize => .5f;

    protected override void Build()
    {
        Stage.Mood = Moods.Noon;
        Data.cameraRef!.LocalPosition = new(0, 3.6f, -13);
        Data.gyroPivotRef!.LocalPosition = new(0, 2.7f, 0);
        var land = Add("Land");
        land.ShowRow("Fields", Land.Model, Land.Repeat, 3 * Land.Repeat, 0);
        var heli = Add("Helicopter", new(0, .1f, 0), new(0, 90, 0));
        heli.Transform.Sizing = Sizing.Toy;
        foreach (var (m, at, turn) in new[] { (HelicopterModels.Body, default, default), (HelicopterModels.Fittings, default, default), (HelicopterModels.Rotor, HelicopterModels.Mast, new Vector3(-90, 0, 0)), (HelicopterModels.TailRotor, new Vector3(.3f, 4.2f, -5), default), (HelicopterModels.Tank, HelicopterModels.Belly, default), (HelicopterModels.Nozzle, HelicopterModels.Belly + new Vector3(0, 0, 1), default) })
            heli.Child("Part", at, turn).With<ModelRenderer>(r => r.Model = m);
        var p = Add(Toy.Person(Folk.Flarro), new(0, HelicopterModels.SeatHeight, 0), parent: heli.Transform);
        p.Get<Animator>()!.SetBool("IsSitting", true);
        Add(Toy.Person(Folk.Dorvan), new(3, 0, -1), 180);
        Add(Toy.FireStation(), new(-5, 0, 6), 180);
    }
}

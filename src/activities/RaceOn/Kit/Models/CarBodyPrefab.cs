namespace Mobbi.RacingCars;

/// <summary>Prefab of a car body. Faces the camera, because <see cref="CarComponentBuilder"/> rotates it by 180 degrees.</summary>
sealed record CarBodyPrefab(CarSelector.BodyType Type) : IPrefab
{
    public string Name => $"Body {(int)Type}";

    public Model Model => Design.Model;

    (Model Model, float BonnetHeight) Design => BodyModels.Get(Type);

    public void Build(SceneObject sceneObject)
    {
        var shell = sceneObject.AddChild("Shell", angles: new(0, 180, 0));
        shell.AddRenderer(Model);
        sceneObject.Add<CarComponentBody>(body =>
        {
            body.bodyType = Type;
            // A character who sits on the bonnet looks forward.
            body.attachPoint = shell.AddChild("Bonnet", new(0, Design.BonnetHeight, 1.4f), new(0, 180, 0)).Add<AttachPoint>();
            body.CreationVFX = NewPartEffect.AddTo(sceneObject, new(0, .8f, 0));
        });
        shell.AddTouchArea(new(2.1f, 1.5f, 5.8f), new(0, .7f, 0));
    }
}

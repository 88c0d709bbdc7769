namespace Mobbi.FireRescue;

/// <summary>Builds the dream bubbles above sleeping firefighters.</summary>
sealed class Dreams(SubScene scene)
{
    readonly Texture[] dreamPictures =
    [
        new Portrait(FireTruckModel.Toy) { Yaw = -60 }.CreateTexture(),
        new Portrait(Toy.Animal("kitten")).CreateTexture(),
        new Portrait(Toy.Pizza()) { Pitch = 60 }.CreateTexture(),
        new Portrait(Toy.Animal("dragon")).CreateTexture(),
        new Portrait(Toy.Animal("duck")).CreateTexture(),
    ];

    public DreamBubble AddTo(SceneObject person, string name)
    {
        var dreams = scene.Add($"{name} dreams").AddThoughtBubble<DreamBubble>(width: 2.4f, cloudOffset: new(2, .35f));
        dreams.followTarget = person.AddChild("Dream bubble anchor", new(0, 3.4f, 0)).Transform;
        dreams.dreamImages = [.. dreamPictures];
        dreams.cloudSound = WakeUpSceneController.AudioId.DreamBubbleAppear;
        dreams.tapSound = WakeUpSceneController.AudioId.TapDreamBubble;
        dreams.popSound = WakeUpSceneController.AudioId.BubblePop;
        return dreams;
    }
}

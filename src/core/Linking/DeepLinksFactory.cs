namespace Quillmark.Linking;

public static class DeepLinksFactory
{
    public static SceneObject Construct(string objectName)
    {
        var thing = new SceneObject(objectName);
        thing.Add<DeepLinksManager>();
        thing.KeepAcrossScenes();
        return thing;
    }
}

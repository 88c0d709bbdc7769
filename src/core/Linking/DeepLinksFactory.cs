namespace Quillmark.Linking;

public static class DeepLinksFactory
{
    public static SceneObject Construct(string objectName)
    {
        var sceneObject = new SceneObject(objectName);
        sceneObject.Add<DeepLinksManager>();
        sceneObject.KeepAcrossScenes();
        return sceneObject;
    }
}

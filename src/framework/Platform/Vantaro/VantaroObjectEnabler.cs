namespace Quillmark.Vantaro;

/// <summary>Shows what belongs to this edition, in scenes that several editions share, and hides what belongs to others.</summary>
public class VantaroObjectEnabler : Component
{
    public List<SceneObject> vantaroObjectsToEnable = [], vyxObjectsToDisable = [];

    protected override void OnCreated()
    {
        foreach (var thing in vantaroObjectsToEnable) thing.IsActive = true;
        foreach (var thing in vyxObjectsToDisable) thing.IsActive = false;
    }
}

namespace Mobbi;

/// <summary>Makes distant background objects, such as the sun and clouds, follow the camera.</summary>
public class SunAndCloudsController : Component
{
    public Transform camWrapperTransform = null!;

    public DistantBGElement[] distBGElements = [];

    protected override void OnLateUpdate()
    {
        foreach (var element in distBGElements) element.UpdatePosition(camWrapperTransform.Position);
    }
}

namespace Mobbi;

/// <summary>Names the sound groups from which an activity's class of sound IDs is generated. Has no effect at run time.</summary>
public sealed class ActivityAudioClassGenerator : Component
{
    public string activityNameSpace = "";

    public Transform? soundGroupsParent;
}

namespace Mobbi.RemoteConfigurations;

/// <summary>What counts as long as no server says otherwise.</summary>
public static class RemoteConfigurationData
{
    public static readonly RemoteConfigurationItem[] DefaultData = [new("enable_onboarding_video_bool", true)];
}

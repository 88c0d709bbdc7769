namespace Quillmark.Configuration.Remote;

public static class RemoteConfigFactory
{
    static S3RemoteConfig? instance;

    /// <summary>Starts the client. Later calls give the same one, whatever environment they ask for.</summary>
    public static IRemoteConfig Create(string env)
    {
        if (instance.IsAlive()) return instance;
        // The address names the environment, so it must be known before the client begins.
        return instance = new SceneObject("(Service) S3RemoteConfig").Add<S3RemoteConfig>(client => client.Environment = env);
    }
}

namespace Quillmark.Configuration.Remote;

public static class RemoteConfigFactory
{
    static S3RemoteConfig? instance;

    /// <summary>
    /// Creates and starts the remote configuration client. Later calls return the same client and ignore the environment.
    /// </summary>
    public static IRemoteConfig Create(string env)
    {
        if (instance.IsAlive()) return instance;
        // The client needs the environment before it is created, since the server address contains it.
        instance = new SceneObject(name: "(Service) S3RemoteConfig").Add<S3RemoteConfig>(client => client.Environment = env);
        return instance;
    }
}

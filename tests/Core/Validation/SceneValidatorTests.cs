using Quillmark.AssetValidation;
using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class SceneValidatorTests : IDisposable
{
    readonly LogRecorder log = new();

    public SceneValidatorTests()
    {
        World.Start();
        AppInfo.IsDevelopment = true;
    }

    public void Dispose() => AppInfo.IsDevelopment = false;

    [Fact]
    public void Valid_scene_logs_nothing()
    {
        AddValidator("Validator");
        Scenes.Open(new DuckScene(isActive: true));
        World.Step();

        Assert.Empty(log.Lines);
    }

    [Fact]
    public void First_scene_is_validated_when_the_validator_starts()
    {
        Scenes.Open(new DuckScene(isActive: true, "No beak"));
        AddValidator("Validator");
        World.Step();

        Assert.Equal("<b>Duck:ValidatableComponent</b> has 1 error(s):\nNo beak\n", log.Lines[0]);
    }

    [Fact]
    public void Errors_of_inactive_objects_in_a_later_scene_are_logged()
    {
        // The validator is created while this scene is open, and must survive the change to the next scene.
        Scenes.Open(new DuckScene(isActive: true));
        AddValidator("Validator");
        World.Step();

        Scenes.Open(new DuckScene(isActive: false, "No beak", "No feet"));

        string[] expectedLines =
        [
            "<b>Duck:ValidatableComponent</b> has 2 error(s):\nNo beak\nNo feet\n",
            "<color=#FF6666>SCENE CONFIG IS INVALID!</color> 1 error(s), see above logs above for details",
        ];
        Assert.Equal(expectedLines, log.Lines);
    }

    [Fact]
    public void Second_validator_is_removed()
    {
        var first = AddValidator("First");
        var second = AddValidator("Second");
        World.Step();

        Assert.True(first.IsAlive);
        Assert.False(second.IsAlive);
    }

    [Fact]
    public void Validator_is_removed_outside_of_development()
    {
        AppInfo.IsDevelopment = false;
        var validator = AddValidator("Validator");
        World.Step();

        Assert.False(validator.IsAlive);
        Assert.Equal("RuntimeSceneValidator should not be used outside of the editor", Assert.Single(log.Lines));
    }

    static RuntimeSceneValidator AddValidator(string name) => new SceneObject(name).Add<RuntimeSceneValidator>();

    /// <summary>Test scene with a duck whose validation returns the given errors.</summary>
    sealed class DuckScene(bool isActive, params string[] errors) : Scene
    {
        protected override void Build()
        {
            var duck = Add<ValidatableComponent>(name: "Duck");
            duck.errors = errors;
            duck.Object.IsActive = isActive;
        }
    }

    sealed class ValidatableComponent : Component, IValidatable
    {
        public string[] errors = [];

        public bool IsValid(out string[] errorMessages)
        {
            errorMessages = errors;
            return errors.Length == 0;
        }
    }
}

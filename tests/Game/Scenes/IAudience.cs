namespace Tests.Visual;

/// <summary>Whoever watches a visual scene: a test run, or a person at the browser window.</summary>
public interface IAudience
{
    /// <summary>The scene goes on when this returns.</summary>
    void BeforeStep(string what) { }
    void Checked(string what) { }
    /// <summary>The scene has passed, and its game is still there.</summary>
    void AfterLastStep() { }
    void TakePicture(string scene, string name);
}

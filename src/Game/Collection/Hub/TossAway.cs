namespace Figwick.Collection;

/// <summary>Flies off tumbling, and is gone once it has fallen out of sight.</summary>
public sealed class TossAway : Component
{
    float gravity, xSpeed, ySpeed, rotationRate, killZone;

    /// <param name="rotationRate">Degrees a frame.</param>
    public void Init(float gravity, float xSpeed, float ySpeed, float rotationRate, float killZone)
    {
        this.gravity = gravity;
        this.xSpeed = xSpeed;
        this.ySpeed = ySpeed;
        this.rotationRate = rotationRate;
        this.killZone = killZone;
    }

    protected override void OnStep()
    {
        Object.Position += new Vector3(xSpeed, ySpeed, 0) * Time.Delta;
        Object.LocalEuler += new Vector3(0, 0, rotationRate);
        ySpeed += gravity * Time.Delta;
        if (Object.Position.Y < killZone) Object.Destroy();
    }
}

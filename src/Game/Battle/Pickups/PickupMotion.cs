namespace Figwick.Battle;

/// <summary>How everything moves that a battle drops: it drifts away, and once collected flies to where it counts.</summary>
public static class PickupMotion
{
    /// <summary>Units up or down, at a drift factor of 1.</summary>
    public const float DriftHeight = 150;
    const float CheerTime = 0.3f, PunchTime = 0.2f, ShrinkTime = 0.1f;

    extension(SceneObject pickup)
    {
        /// <summary>The way takes far longer than the pick-up lives, so that it is still slowing down when its time is up.</summary>
        public void Drift(Vector2 way, float lifetime) =>
            pickup.MoveTo(pickup.Position + new Vector3(way, 0), lifetime * lifetime).Ease(Ease.OutExpo);

        /// <summary>Stays a moment, for its "select" to be seen, then flies there and arrives with a bump.</summary>
        public Tween FlyTo(Vector3 destination, float seconds)
        {
            Tween.Kill(pickup);
            return new Sequence()
                .AppendPause(CheerTime)
                .Append(pickup.MoveTo(destination with { Z = pickup.Position.Z }, seconds).Ease(Ease.OutSine))
                .Append(pickup.PunchScale(Vector3.One, PunchTime))
                .Of(pickup);
        }

        public Tween ShrinkAway() => pickup.ScaleTo(0, ShrinkTime);
    }
}

namespace Figwick.Ui;

public static class BannerMotion
{
    /// <summary>Into sight, and out of it once it has been read. In real time, since the game may stand still.</summary>
    public static Tween DropIn(this SceneObject banner, Vector3 outOfSight, Vector3 inSight, float wayTime, float readingTime) =>
        new Sequence()
            .Append(banner.MoveLocalTo(inSight, wayTime).Ease(Ease.OutBack))
            .AppendPause(readingTime)
            .Append(banner.MoveLocalTo(outOfSight, wayTime).Ease(Ease.InBack))
            .Of(banner).RealTime();
}

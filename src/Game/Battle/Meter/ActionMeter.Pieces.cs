namespace Figwick.Battle;

// A piece that an effect takes away flies off the bar.
public sealed partial class ActionMeter
{
    const float PieceLife = 0.5f, PieceSpeed = 200, PieceBlinkDelay = 0.2f;
    const int PieceBlinks = 13;
    /// <summary>In front of the buttons, which it flies across.</summary>
    const float PieceDepth = -130;
    /// <summary>
    /// The part of a throw's upward speed that the enemy's pieces get, since that bar lies along the upper edge of the window.
    /// </summary>
    const float EnemyLift = 0.4f;

    /// <summary>Takes a part of the bar away at once, or as much as there is. It jumps off the bar and falls.</summary>
    public void KnockOff(float part)
    {
        part = Math.Min(part, progress);
        progress -= part;
        if (part <= 0) return;
        (float y, float x) = MathF.SinCos(Random.Range(70, 110) * Maths.ToRadians);
        Throw(fillSprite.Width, part * maxWidth, PieceSpeed * new Vector2(x, Side.isPlayer ? y : y * EnemyLift));
    }

    void Throw(float start, float width, Vector2 velocity)
    {
        SlicedSprite piece = CopyFill(start, width, PieceDepth);
        piece.Color = Color.White;
        piece.FadeTo(0, Blink).Delay(PieceBlinkDelay).Loops(PieceBlinks, thereAndBack: true);
        piece.Object.AddComponent<ThrownBody>().Velocity = velocity;
        piece.Object.AddComponent<SelfDestruct>().Init(PieceLife, SelfDestructType.Destroy, parent: null, destroyComponent: false);
    }
}

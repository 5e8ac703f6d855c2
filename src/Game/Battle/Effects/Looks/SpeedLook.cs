namespace Figwick.Battle;

/// <summary>What a bar wears while it fills faster or slower than usual. It begins with a large arrow that comes and goes.</summary>
sealed class SpeedLook
{
    readonly ActionMeter _meter;
    readonly bool _isFaster;
    readonly ActionMeterArrows? _arrows;
    readonly ParticleSystem? _particles;

    public SpeedLook(ActionMeter meter, bool isFaster, string particlePath)
    {
        _meter = meter;
        _isFaster = isFaster;
        ShowSign();
        _arrows = ObjectPool.GetObjectFromResource<ActionMeterArrows>("Prefabs/GUI/Battle/ActionMeterArrows");
        _arrows?.Follow(meter, isFaster);
        SlicedSprite bar = meter.backSprite;
        _particles = meter.Wear<ParticleSystem>(particlePath, new(bar.Object.LocalPosition.X + bar.Width / 2, 0, -20));
        _particles?.Area = _particles.Area with { X = bar.Width };
    }

    /// <summary>
    /// Shows or hides it. Hiding leaves the bar's own sprites as they are, since another effect may have changed them by now.
    /// </summary>
    public void Show(bool isShown)
    {
        _arrows?.Object.SetActive(isShown);
        _particles?.Emits = isShown;
        if (!isShown) return;
        (_meter.fillSprite.SpriteName, _meter.backSprite.SpriteName) = _isFaster
            ? ("VYG_battlebar_fill_white", "VYG_battlebar_bar_dance") : ("VYG_battlebar_fill_pink", "VYG_battlebar_bar_curse");
    }

    public void Remove() => ObjectPool.PoolObjects(_arrows?.Object, _particles?.Object);

    /// <summary>Beside the bar's outer end.</summary>
    void ShowSign()
    {
        Vector3 place = BattleController.instance!.SideOf(_meter).isPlayer
            ? _meter.Object.Position + new Vector3(60, 100, -140) : _meter.barEnd.Position + new Vector3(-60, -100, -140);
        place.Y += _isFaster ? 25 : -25;
        ObjectPool.GetObjectFromResource(_isFaster ? "Prefabs/GUI/Battle/BarSpeedUpArrow" : "Prefabs/GUI/Battle/BarSpeedDownArrow", place);
    }
}

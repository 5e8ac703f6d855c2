namespace Figwick.Engine;

/// <summary>What a tween or sequence is told when it is made: <c>panel.MoveLocalXTo(0, 0.3f).Ease(Ease.OutBack).Delay(0.1f)</c>.</summary>
public static class TweenSettings
{
    extension<TTween>(TTween tween) where TTween : Tween
    {
        /// <summary>A sequence takes it as one ease over the whole.</summary>
        public TTween Ease(Ease ease, float overshoot = Easing.Overshoot)
        {
            tween.Curve = ease;
            tween.Overshoot = overshoot;
            return tween;
        }

        /// <summary>Seconds; where it starts is read when they are over.</summary>
        public TTween Delay(float seconds)
        {
            tween.DelayLength = seconds;
            return tween;
        }

        /// <summary>
        /// How many passes there are in all, each from the start again or, there and back, from where the last one ended:
        /// then an even number ends at the start.
        /// </summary>
        public TTween Loops(int count = Tween.Endless, bool thereAndBack = false)
        {
            tween.Passes = Math.Max(1, count);
            tween.TurnsBack = thereAndBack;
            return tween;
        }

        /// <summary>Moves also while game time stands still.</summary>
        public TTween RealTime(bool on = true)
        {
            tween.IsRealTime = on;
            return tween;
        }

        /// <summary>Moves after the late steps, behind everything that animators and components have moved.</summary>
        public TTween Late()
        {
            tween.IsLate = true;
            return tween;
        }

        /// <summary>For getters and setters of one's own: names the object whose end ends the tween, and by which it is killed.</summary>
        public TTween Of(object target)
        {
            tween.Target = target;
            return tween;
        }

        /// <summary>A name to kill, pause or complete it by.</summary>
        public TTween Named(string id)
        {
            tween.Id = id;
            return tween;
        }

        /// <summary>Each time the value has moved, with the part of the pass that has gone by.</summary>
        public TTween OnStep(Action<float> callback)
        {
            tween.StepCallback += callback;
            return tween;
        }

        /// <summary>At the end, but not when the tween is killed or its target destroyed.</summary>
        public TTween OnDone(Action callback)
        {
            tween.DoneCallback += callback;
            return tween;
        }
    }
}

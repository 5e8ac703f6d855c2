namespace Figwick.Battle;

public enum DamageType { Direct, Splash, MultiHit, TossObject, LifeSteal, RemoteBomb }

namespace Figwick.Economy;

public class CityPickup : Component;
